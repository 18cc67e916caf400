/*
 * Shows a result in a box of fixed size, as a dash, a single score, or a score and its handicap
 * total on either side of a rising line, with a badge added if there is a mark.
 */
import { View } from "react-native";
import { Line, Svg } from "react-native-svg";

import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { scoreColor } from "@/core/utils/score";
import { Base } from "@/ui/Base";
import { MarkBadge, type ScoreMark } from "@/ui/fields/ScoreField";

interface ScoreCellProps {
  /** 0 is none. */
  score: number;
  /** Stands across a diagonal from the score. */
  handiScore?: number;
  mark?: ScoreMark;
}

/** One bowler's result in one game. */
export function ScoreCell({ score, handiScore, mark }: ScoreCellProps) {
  // A score of 0 takes the second branch even when handiScore is given, so a handicap alone shows
  // as a dash. 180 with 200 shows both; 180 alone is larger and bold.
  return (
    <View style={classes("w-124 h-80 flex-center")}>
      {score && handiScore !== undefined ? (
        <>
          <Base color={scoreColor(score)} style={classes("absolute top-4 left-10")}>
            {score}
          </Base>
          <Svg width={vw(64)} height={vw(56)} viewBox="0 0 64 56">
            <Line x1={0} y1={56} x2={64} y2={0} stroke={palette.gray} strokeWidth={2} />
          </Svg>
          <Base
            size={26}
            isBold
            color={scoreColor(handiScore)}
            style={classes("absolute bottom-2 right-8")}
          >
            {handiScore}
          </Base>
        </>
      ) : (
        <Base size={30} isBold={score !== 0} color={scoreColor(score)}>
          {score || "-"}
        </Base>
      )}
      {mark && <MarkBadge mark={mark} />}
    </View>
  );
}
