/*
 * Shows the figures of a year on a grid of drawn bowling balls. The table `cells` ties a label to
 * a field of the query's result and sets the order. The balls and labels are there from the start;
 * a figure joins its ball when the data has arrived, and counts up when the surrounding card is
 * revealed.
 */
import { useQuery } from "@tanstack/react-query";
import { useContext, useId } from "react";
import { View } from "react-native";
import Svg, { Circle, Defs, Path, RadialGradient, Stop } from "react-native-svg";

import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { isHigh } from "@/core/utils/score";
import { Base } from "@/ui/Base";
import { holes } from "@/ui/icons/shapes";
import { CountUp } from "@/ui/loading/CountUp";

import { Card } from "./Card";
import { diaryCardQuery } from "./queries";
import type { SummaryIndicators } from "./types";
import { RevealedContext } from "./reveal";

/**
 * The figure has to be a key of `SummaryIndicators`, so a misspelt one does not compile. Three
 * cells of 204 make 612, which fits into the 614 that a width of 660 leaves between the paddings,
 * so the nine form three rows.
 */
const cells: [label: string, figure: keyof SummaryIndicators][] = [
  ["All-cover", "allcover"],
  ["200-up", "up200"],
  ["Best", "bestScore"],
  ["700Series", "series700"],
  ["800Series", "series800"],
  ["perfect", "perfect"],
  ["방문볼링장", "visitedCenterCount"],
  ["정모게임수", "gameCountLeague"],
  ["연습게임수", "gameCountPractice"],
];

/** The year in nine figures, on nine balls. */
export function Stats({ memberId }: { memberId?: number }) {
  // While `data` is undefined the balls stay empty; once it is there, a missing figure counts as
  // 0.
  const { data } = useQuery(diaryCardQuery("indicator", memberId));
  // With three in a row, the odd places give a chequered pattern: sky in the corners and the
  // middle, lilac between them.
  return (
    <Card style={classes("h-660 bg-white pt-52 px-23 flex-row flex-wrap")}>
      {cells.map(([label, figure], index) => (
        <View key={figure} style={classes("w-204 align-center gap-8 mb-16")}>
          <View style={classes("w-140 h-140 flex-center")}>
            <Ball {...(index % 2 ? lilac : sky)} />
            {data && (
              <Figure
                value={data[figure] ?? 0}
                color={
                  figure === "bestScore" && isHigh(data.bestScore)
                    ? palette.red
                    : palette["dark-blue"]
                }
              />
            )}
          </View>
          <Base size={24} color={palette.stone700}>
            {label}
          </Base>
        </View>
      ))}
    </Card>
  );
}

/**
 * Five digits at the large size would be too wide for the ball, so 9,999 is set in 46 and 10,000
 * in 36.
 */
function Figure({ value, color }: { value: number; color: string }) {
  // Read here and not in `Stats`, which stands above `Card` and so would miss a value provided
  // inside it. `CountUp` mounts on reveal, so it does not count while nobody can see it.
  const isRevealed = useContext(RevealedContext);
  return (
    <Base size={value < 10_000 ? 46 : 36} isBold color={color} style={classes("mt-20")}>
      {isRevealed && <CountUp max={value} />}
    </Base>
  );
}

/**
 * The two ends of a ball's gradient, from the lit spot to the rim.
 */
interface Tint {
  light: string;
  shade: string;
}
const sky: Tint = { light: palette.sky100, shade: "#d5e2f7" };
const lilac: Tint = { light: palette.purple50, shade: "#ecdcf2" };

/**
 * The circle is 148 wide in a box of 150, which leaves a margin of 1 so that its edge is not
 * clipped. The holes are centred at 55, above the middle at 74, to leave room for the figure.
 * Being absolute, the drawing takes no space from it.
 */
function Ball({ light, shade }: Tint) {
  // Many balls share a page, in two tints; with a common id, a lilac one could be filled with the
  // sky gradient.
  const id = useId();
  return (
    <Svg
      aria-hidden
      width="100%"
      height="100%"
      viewBox="-1 -1 150 150"
      style={classes("position-absolute")}
    >
      <Defs>
        <RadialGradient id={id} cx={0.4} cy={0.3} r={0.75}>
          <Stop offset={0.3} stopColor={light} />
          <Stop offset={1} stopColor={shade} />
        </RadialGradient>
      </Defs>
      <Circle cx={74} cy={74} r={74} fill={`url(#${id})`} />
      <Path d={holes(74, 55, 56, 5.5)} fill={palette.sky200} fillOpacity={0.6} />
    </Svg>
  );
}
