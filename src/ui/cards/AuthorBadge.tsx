/*
 * Maps an author to at most one badge picture through two checks in order, and renders nothing for
 * everybody else.
 */
import { hasOperatorBadge, isActiveReporter } from "@/core/utils/people";
import { classes } from "@/core/styles";

import { Picture } from "../media/Picture";

const operator: number = require("@/assets/icons/super-admin.png");
const reporter: number = require("@/assets/icons/reporter.png");

/** Stands before the name of the operator and of active reporters. */
export function AuthorBadge({ author }: { author: Parameters<typeof hasOperatorBadge>[0] }) {
  // This check comes first, so an author who passes both checks gets the operator's picture and
  // not the reporter's as well.
  if (hasOperatorBadge(author)) {
    return (
      <Picture
        source={operator}
        color="transparent"
        label="운영자"
        style={classes("w-60 h-36 mr-5")}
      />
    );
  }
  if (isActiveReporter(author)) {
    return (
      <Picture
        source={reporter}
        color="transparent"
        label="리포터"
        style={classes("w-35 h-28 mr-5")}
      />
    );
  }
  return null;
}
