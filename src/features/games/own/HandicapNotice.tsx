import { useQuery } from "@tanstack/react-query";
import { View } from "react-native";

import { classes } from "@/core/styles";
import { handicapPolicyQuery } from "@/features/clubs/queries";
import type { HandicapInclusion } from "@/features/clubs/types";

import { handicapKinds } from "../scoreboard/handicapKinds";
import { InclusionLine } from "../scoreboard/InclusionLine";
import { myHandicapQuery } from "./queries";

interface HandicapNoticeProps {
  clubId: number;
  /** The game's. */
  inclusion?: HandicapInclusion | "N" | null;
}

/** What the typed scores are to hold, and the member's own points. */
export function HandicapNotice({ clubId, inclusion }: HandicapNoticeProps) {
  const { data: policy } = useQuery(handicapPolicyQuery(clubId));
  const { data: mine } = useQuery(myHandicapQuery(clubId));
  const code = inclusion === "N" ? policy?.include : inclusion;
  const kinds = handicapKinds
    .map(({ label, color, points }) => ({ label, color, points: mine?.[points] }))
    .filter(({ points }) => points);
  return (
    <View style={classes("pt-24 pb-14")}>
      <InclusionLine inclusion={code} kinds={kinds} />
    </View>
  );
}
