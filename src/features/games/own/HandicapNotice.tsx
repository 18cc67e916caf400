/*
 * Joins the member's own handicap points, fetched for the club, to the shared list of handicap
 * kinds and hands them to InclusionLine together with the inclusion.
 */
import { useQuery } from "@tanstack/react-query";
import { View } from "react-native";

import { classes } from "@/core/styles";
import type { HandicapInclusion } from "@/features/clubs/types";

import { handicapKinds } from "../scoreboard/handicapKinds";
import { InclusionLine } from "../scoreboard/InclusionLine";
import { myHandicapQuery } from "./queries";

interface HandicapNoticeProps {
  clubId: number;
  inclusion?: HandicapInclusion | null;
}

/** What the typed scores are to hold, and the member's own points. */
export function HandicapNotice({ clubId, inclusion }: HandicapNoticeProps) {
  const { data: mine } = useQuery(myHandicapQuery(clubId));
  // Kinds with 0 or missing points are dropped, so the list is empty until the query has answered.
  const kinds = handicapKinds
    .map(({ label, color, points }) => ({ label, color, points: mine?.[points] }))
    .filter(({ points }) => points);
  return (
    <View style={classes("pt-24 pb-14")}>
      <InclusionLine inclusion={inclusion} kinds={kinds} />
    </View>
  );
}
