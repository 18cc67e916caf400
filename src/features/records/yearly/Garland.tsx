/*
 * Draws a hanging string with a row of triangular flags, worked out once when the module loads.
 */
import Svg, { Path } from "react-native-svg";

import { palette } from "@/core/palette";
import { vw } from "@/core/styles";

/**
 * Seven colours for thirteen flags: the eighth starts again with the first.
 */
const colors = [
  palette.blue,
  palette.sky80,
  palette.red,
  palette["light-blue"],
  palette.yellow,
  palette["deep-blue"],
  palette.pink80,
];

const WIDTH = 720;
const FLAG = 40;
/**
 * The same parabola as the string's curve, so the flags hang exactly on it: 4 at both edges and 50
 * in the middle, where the curve with its control point at 96 also passes.
 */
const height = (x: number) => 4 + 46 * (1 - ((x - WIDTH / 2) / (WIDTH / 2)) ** 2);
/**
 * The first flag spans 4 to 44 and the last 676 to 716, which leaves 4 free at either edge. The
 * middle one has its tip at 50 + 46 = 96, just inside the height of 100.
 */
const flags = Array.from({ length: 13 }, (_, index) => {
  const [from, to] = [index * 56 + 4, index * 56 + 4 + FLAG];
  return `M${from} ${height(from)}L${to} ${height(to)}L${(from + to) / 2} ${height((from + to) / 2) + 46}Z`;
});

/** Flags on a string, from one edge of the screen to the other: a year is being celebrated. */
export function Garland() {
  return (
    <Svg aria-hidden width={vw(WIDTH)} height={vw(100)} viewBox={`0 0 ${WIDTH} 100`}>
      <Path
        d={`M0 4Q${WIDTH / 2} 96 ${WIDTH} 4`}
        fill="none"
        stroke={palette.sky200}
        strokeWidth={3}
      />
      {flags.map((flag, index) => (
        <Path key={flag} d={flag} fill={colors[index % colors.length]} />
      ))}
    </Svg>
  );
}
