/*
 * Shows the combined figures of lane games in three columns. On the left the high score stands on
 * a stack of narrowing bars that ends in the low score, in the middle is the difference between
 * the two, and on the right are the strike, spare and open shares above the longest run of
 * strikes. The figures arrive ready made; the subtraction and the filling of the gauges are the
 * arithmetic done here.
 */
import { View } from "react-native";

import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { clamp } from "@/core/utils/numbers";
import { Base } from "@/ui/Base";
import { Drawing } from "@/ui/icons/Drawing";

import type { LaneFigures } from "../shared/laneGames";
import { StreakMark } from "./StreakMark";

/** What several lane games tell together: their range, the shares of good balls, the best run. */
export function LaneStatistics({ figures }: { figures: LaneFigures }) {
  // With a single game the low score is left out of the last bar, as it could not differ from the
  // high one.
  const { highScore, lowScore, game_count } = figures;
  return (
    <View style={classes("flex-row justify-space-between align-center")}>
      <View style={classes("align-center")}>
        <View
          style={[classes("w-160 h-60 rounded-30 flex-center"), { backgroundColor: "#061a37" }]}
        >
          <Base size={38} isBold color={palette.white}>
            {highScore}
          </Base>
        </View>
        {bars.map(([width, color]) => (
          <View
            key={width}
            style={[classes(`w-${width} h-38 flex-center`), { backgroundColor: color }]}
          >
            {width === 100 && game_count > 1 && (
              <Base size={24} isBold>
                {lowScore}
              </Base>
            )}
          </View>
        ))}
      </View>

      <View style={classes("align-center gap-10")}>
        <Pointer isUp />
        <Base size={22}>High-Low</Base>
        <Base size={32} isBold>
          {highScore - lowScore}
        </Base>
        <Pointer />
      </View>

      <View style={classes("gap-18")}>
        <Share
          label="Strike"
          color={palette.red}
          percent={figures.strike_percent}
          count={figures.strike_cnt}
        />
        <Share
          label="Spare"
          color={palette.red}
          percent={figures.spare_percent}
          count={figures.spare_cnt}
        />
        <Share
          label="Open"
          color={palette.green}
          percent={figures.open_percent}
          count={figures.open_frame_cnt}
        />
        <StreakMark strikes={figures.strike_repeat_cnt} />
      </View>
    </View>
  );
}

/**
 * From top to bottom, width and colour. The width is also the React key, so it must stay unique,
 * and the bar of width 100 is the one that carries the low score: changing that number here means
 * changing the comparison in LaneStatistics too.
 */
const bars = [
  [140, "#38485f"],
  [130, "#6a7687"],
  [120, "#9ba3af"],
  [110, "#cdd1d7"],
  [100, "#e6e8eb"],
] as const;

/**
 * An arrowhead with a line at its blunt end: the line follows the triangle when it points up and
 * precedes it when it points down, so the pair encloses the text between them.
 */
function Pointer({ isUp = false }) {
  const line = <View style={classes("w-60 h-2 bg-gray500")} />;
  return (
    <View style={classes("align-center gap-10")}>
      {!isUp && line}
      <Drawing
        shapes={[{ area: isUp ? "M0 10L8 0L16 10Z" : "M0 0H16L8 10Z" }]}
        grid={[16, 10]}
        width={vw(16)}
        height={vw(10)}
        color={palette.gray700}
      />
      {isUp && line}
    </View>
  );
}

interface ShareProps {
  label: string;
  color: string;
  percent: number;
  count: number;
}

/**
 * A gauge of five cells, 20 percentage points apiece. A cell fills by (percent - from) * 5, held
 * between 0 and 100: at 50 percent the first two cells are full, the third gets (50 - 40) * 5 =
 * 50%, and the last two would be negative and stay empty.
 */
function Share({ label, color, percent, count }: ShareProps) {
  return (
    <View style={classes("flex-row align-center h-36")}>
      <Base size={22} style={classes("w-75")}>
        {label}
      </Base>
      <View style={classes("flex-row gap-4 mr-14")}>
        {[0, 20, 40, 60, 80].map((from) => (
          <View key={from} style={classes("w-10 h-30 rounded-3 overflow-hidden bg-gray300")}>
            <View
              style={[
                classes("h-full"),
                {
                  width: `${clamp((percent - from) * 5, 0, 100)}%`,
                  backgroundColor: color,
                },
              ]}
            />
          </View>
        ))}
      </View>
      <Base size={22}>
        <Base size={36} isBold>
          {percent}
        </Base>
        % / {count}회
      </Base>
    </View>
  );
}
