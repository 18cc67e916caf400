import { classes } from "@/core/styles";

import { ReporterCard, type ReporterCardProps } from "./ReporterCard";
import { ReporterCard2 } from "./ReporterCard2";

/** A row of the reporters' board or its search, on a grey page that has no margins of its own. */
export function ReporterRow(card: Omit<ReporterCardProps, "style">) {
  return card.post.is_notice === "T" ? (
    <ReporterCard {...card} style={classes("px-30 bg-white border-top-2 border-gray100")} />
  ) : (
    <ReporterCard2 post={card.post} style={classes("mx-30 mt-30")} />
  );
}
