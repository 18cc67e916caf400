import { useQuery } from "@tanstack/react-query";
import { View } from "react-native";

import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { handicapPolicyQuery } from "@/features/clubs/queries";
import type { HandicapInclusion } from "@/features/clubs/types";
import { Base } from "@/ui/Base";

import { handicapKinds, inclusionLabels } from "../scoreboard/handicapKinds";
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
  const kinds = handicapKinds.filter(({ points }) => mine?.[points]);
  return (
    <View style={classes("gap-12 pt-24 pb-14")}>
      <Base size={30}>
        <Base size={30} isBold color={palette.red}>
          {code ? inclusionLabels[code] : ""}
        </Base>{" "}
        점수를 입력합니다.
      </Base>
      {kinds.length > 0 && (
        <View style={classes("flex-row gap-24")}>
          {kinds.map(({ points, label, color }) => (
            <View key={label} style={classes("flex-row align-center gap-8")}>
              <View style={classes(`w-16 h-16 rounded-8 bg-${color}`)} />
              <Base color={palette.dark100}>
                {label} <Base isBold>{mine?.[points]}</Base>
              </Base>
            </View>
          ))}
        </View>
      )}
    </View>
  );
}
