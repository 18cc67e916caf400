/*
 * Shows where a member stands in one or more groups, each as a ring with a sentence beside it. The
 * query's rows are drawn in the order they come, on a spotlit background. The first row is set
 * apart by its red colours, so that order matters for the looks as well.
 */
import { useQuery } from "@tanstack/react-query";
import { View } from "react-native";

import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { KrCurrency } from "@/core/utils/format";
import { Base } from "@/ui/Base";

import { Card } from "./Card";
import { diaryCardQuery } from "./queries";
import type { SummaryRankRow } from "./types";
import { Spotlight } from "./Spotlight";
import { StatsCircle } from "./StatsCircle";

/** How high up the member stands, among all and among those alike. */
export function YearlyRanks({ memberId }: { memberId?: number }) {
  const { data: rows = [] } = useQuery(diaryCardQuery("percent", memberId));
  // Also true while loading, so the card takes no space until there is a rank to show.
  if (rows.length === 0) return null;
  // The title serves as the key, so no two rows may share one.
  return (
    <Card background={<Spotlight />} style={classes("px-40 py-56 gap-32")}>
      {rows.map((row, index) => (
        <Rank key={row.title} {...row} isFirst={index === 0} />
      ))}
    </Card>
  );
}

/**
 * `percent` is used twice: as a number for the ring, and as it comes for the text. It counts from
 * the top, so a smaller one is better and fills more: with 3 the text says 3% and the ring closes
 * to 97%. It has to be readable as a number, or the ring has nothing to draw.
 */
function Rank({ title, count, rank, percent, isFirst }: SummaryRankRow & { isFirst: boolean }) {
  // The title appears both inside the ring, which is 85 points wide, and at the start of the
  // sentence, so it needs to be short.
  return (
    <View style={classes("flex-row align-center gap-28")}>
      <View style={classes("rounded-100 bg-navy p-6")}>
        <StatsCircle
          size={85}
          strokeWidth={10}
          text={title}
          progressPercent={Number(percent)}
          strokeBgColor={palette.navy300}
          bgColor={palette.navy}
          strokeFillColor={isFirst ? palette.red : palette.blue300}
        />
      </View>
      <View style={classes("flex gap-4")}>
        <Base size={28} color={palette.white} wordBreak>
          {title} {KrCurrency(count)}명중 {KrCurrency(rank)}등으로
        </Base>
        <Base size={36} isBold color={palette.white}>
          상위{" "}
          <Base
            size={52}
            isBold
            color={isFirst ? palette["light-red"] : palette["cornflower-blue"]}
          >
            {percent}%
          </Base>{" "}
          입니다.
        </Base>
      </View>
    </View>
  );
}
