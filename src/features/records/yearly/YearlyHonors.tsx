/*
 * Lists a member's honours in one card, a row for each, in the order the query gives them.
 */
import { useQuery } from "@tanstack/react-query";

import { classes } from "@/core/styles";
import { Base } from "@/ui/Base";

import { Card } from "./Card";
import { diaryCardQuery } from "./queries";
import type { SummaryUser } from "./types";
import { YearlyHonorCard } from "./YearlyHonorCard";

interface YearlyHonorsProps {
  summaryUser: Pick<SummaryUser, "nickName">;
  memberId?: number;
}

/** The member's perfect games and high series. */
export function YearlyHonors({ summaryUser, memberId }: YearlyHonorsProps) {
  // The empty default treats a list that is still loading like one without entries.
  const { data: honors = [] } = useQuery(diaryCardQuery("honor", memberId));
  // No honours, no card: the heading would otherwise stand over nothing. The card therefore
  // appears only once there is a row to show.
  if (honors.length === 0) return null;
  // Rows are keyed by their position, which relies on them holding no state of their own.
  return (
    <Card style={classes("bg-white pt-44 pb-24 px-24 gap-20")}>
      <Base size={36} isBold numberOfLines={1} style={classes("mx-16 mb-8")}>
        {summaryUser.nickName} 명예의 전당
      </Base>
      {honors.map((honor, index) => (
        <YearlyHonorCard key={index} honor={honor} />
      ))}
    </Card>
  );
}
