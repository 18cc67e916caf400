import { useContext } from "react";

import { classes } from "@/core/styles";
import { Base } from "@/ui/Base";

import { AroundCards, Card } from "./Card";
import { useSummary } from "./queries";
import type { SummaryHonorRow, SummaryUser } from "./types";
import { YearlyHonorCard } from "./YearlyHonorCard";

interface YearlyHonorsProps {
  summaryUser: Pick<SummaryUser, "nickName">;
  memberId?: number;
}

/** The member's perfect games and high series. */
export function YearlyHonors({ summaryUser, memberId }: YearlyHonorsProps) {
  const { data: honors = [] } = useSummary<SummaryHonorRow[]>("honor", memberId);
  const isPicture = useContext(AroundCards).seen === undefined;
  if (honors.length === 0) return null;
  return (
    <Card name="honors" style={classes("bg-white pt-44 pb-24 px-24 gap-20")}>
      <Base size={36} isBold numberOfLines={1} style={classes("mx-16 mr-80 mb-8")}>
        {summaryUser.nickName} 명예의 전당
      </Base>
      {(isPicture ? bestOf(honors) : honors).map((honor, index) => (
        <YearlyHonorCard key={index} honor={honor} />
      ))}
    </Card>
  );
}

/** A picture has room for four: perfect games first. */
function bestOf(honors: SummaryHonorRow[]): SummaryHonorRow[] {
  const isPerfect = ({ series }: SummaryHonorRow) => series === "perfect";
  const others = honors.filter((honor) => !isPerfect(honor));
  return [...honors.filter(isPerfect), ...others].slice(0, 4);
}
