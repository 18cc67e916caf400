/*
 * Shows two counts side by side, each with its own threshold for turning red, through a shared
 * Count that does the comparison and the formatting.
 */
import { View } from "react-native";

import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { KrCurrency } from "@/core/utils/format";

import { Base } from "../Base";
import { SmallIcon } from "../icons/SmallIcon";
import type { CardPost } from "./post";

/** Views and comments; what is much read or talked about stands in red. */
export function PostCounts({ post: { hit, comment_count } }: { post: CardPost }) {
  return (
    <View style={classes("flex-row align-center gap-7")}>
      <SmallIcon type="eye" size={18} fill={palette.gray200} />
      <Count of={hit} muchFrom={100} />
      <View style={classes("w-9")} />
      <SmallIcon type="comment" size={18} fill={palette.gray200} />
      <Count of={comment_count} muchFrom={10} />
    </View>
  );
}

/**
 * The threshold itself counts as much: with muchFrom at 100, "100" is red and "99" black. A
 * missing count becomes 0 or NaN, reaches neither threshold and stays black.
 */
function Count({ of: count, muchFrom }: { of: CardPost["hit"]; muchFrom: number }) {
  return (
    <Base size={28} color={Number(count) >= muchFrom ? palette.red : palette.black}>
      {KrCurrency(count)}
    </Base>
  );
}
