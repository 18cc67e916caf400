/*
 * Builds the paths of a badge once, when the module loads, and lets the component stack them from
 * back to front: white shapes, the same shapes in red, finger holes, ribbon ends, band and
 * lettering. All share one grid, so moving a shape means moving what lies on it too.
 */
import { G, Path, Svg } from "react-native-svg";

import { palette } from "@/core/palette";
import { vw } from "@/core/styles";
import { holes, ring } from "@/ui/icons/shapes";

/** Each letter begins at its lower left corner. */
const letters = {
  P: "v-12h4.5a3.4 3.4 0 0 1 0 6.8h-4.5",
  E: "h7m-7 0v-12h7m-7 6h5.5",
  R: "v-12h4.5a3.4 3.4 0 0 1 0 6.8h-4.5m4 0l3.5 5.2",
  F: "v-12h7m-7 6h5.5",
  C: "m8 -1.8a5 6 0 1 1 0 -8.4",
  T: "m4 0v-12m-4.5 0h9",
};
/**
 * Letters stand 13 units apart on the line y = 61: the second starts at M39 61, the last at M104
 * 61.
 */
const word = (["P", "E", "R", "F", "E", "C", "T"] as const)
  .map((letter, index) => `M${26 + index * 13} 61${letters[letter]}`)
  .join("");

const three = "M23 8H41L32 17.5A9 9 0 1 1 23 31";
const balls = ring(67, 20, 17) + ring(105, 20, 17);
const fingers = holes(67, 22, 17, 2.6) + holes(105, 22, 17, 2.6);
const band = "M12 43H126V67H12Z";
const ends = "M16 47H1L7 57L1 68H16ZM122 47H137L131 57L137 68H122Z";

/** A 300 whose noughts are balls: what a perfect game leaves behind. */
export function PerfectMark() {
  // White goes beneath and wider: 13 under 7.5 leaves a rim of 2.75 on either side of the red
  // stroke.
  return (
    <Svg role="img" aria-label="퍼펙트" width={vw(138)} height={vw(69)} viewBox="-6 -3 150 75">
      <G strokeLinecap="round" strokeLinejoin="round">
        <Path d={three} fill="none" stroke={palette.white} strokeWidth={13} />
        <Path d={balls} fill={palette.white} stroke={palette.white} strokeWidth={5} />
        <Path d={three} fill="none" stroke={palette.red} strokeWidth={7.5} />
        <Path d={balls} fill={palette.red} />
        <Path d={fingers} fill={palette.white} />
        <Path d={ends} fill={palette["deep-blue"]} />
        <Path d={band} fill={palette.blue} />
        <Path d={word} fill="none" stroke={palette.white} strokeWidth={2.6} />
      </G>
    </Svg>
  );
}
