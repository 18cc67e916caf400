/*
 * Draws one bowler's row on the score board: number, name, handicap, average and score. It ranks
 * nothing itself; the list hands it the number and the member. The raw fields go through
 * `numberOf` before they are tested or formatted.
 */
import { type StyleProp, View, type ViewStyle } from "react-native";

import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { scoreColor } from "@/core/utils/score";
import { Base } from "@/ui/Base";

import { numberOf, signed } from "../shared/RecordParser";
import type { TeamMember } from "../types";
import { BowlerName } from "./BowlerName";
import { markOf } from "./marks";
import { handiScore } from "./rankings";
import { ScoreCell } from "./ScoreCell";

interface JoinCardProps {
  number: number;
  join: TeamMember;
  /**
   * Applied after the row's own style, so the list can add its dividing border.
   */
  style?: StyleProp<ViewStyle>;
}

export function JoinCard({ number, join, style }: JoinCardProps) {
  // A score of 0 gets no mark. The score with handicap is passed on only if the handicap is not 0,
  // as the two would otherwise be equal.
  const score = numberOf(join.score);
  // An average of 0 is shown as "-", while 182.46 reads 182.5.
  const average = numberOf(join.club_member_avr);
  return (
    <View role="listitem" style={[classes("h-108 flex-row align-center px-16 gap-12"), style]}>
      <Base color={palette.stone700} style={classes("w-36 text-center")}>
        {number}
      </Base>
      <BowlerName bowler={join} />
      <Base color={palette.green500} style={classes("w-64 text-center")}>
        {signed(join.member_handi)}
      </Base>
      <Base color={scoreColor(average)} style={classes("w-90 text-center")}>
        {average ? average.toFixed(1) : "-"}
      </Base>
      <ScoreCell
        score={score}
        handiScore={numberOf(join.member_handi) ? handiScore(join) : undefined}
        mark={score ? markOf(join) : undefined}
      />
    </View>
  );
}
