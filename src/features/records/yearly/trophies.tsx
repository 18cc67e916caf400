/*
 * Draws two award pictures as SVG on a 110 by 110 grid, scaled to the screen by `vw`. The wreath's
 * leaf positions and the ball positions are plain data worked out once when the module loads, and
 * the components only map over them. The wreath is computed for the left half and drawn a second
 * time with x turned into 110 - x.
 */
import { useId } from "react";
import Svg, { Circle, Defs, G, LinearGradient, Path, Stop } from "react-native-svg";

import { palette } from "@/core/palette";
import { vw } from "@/core/styles";
import { holes, pin, ring } from "@/ui/icons/shapes";

const gold = { light: "#ffe98a", deep: "#f5a800" };

/** One half of a wreath: leaves along an arc, the other half is its mirror image. */
const leaves = Array.from({ length: 7 }, (_, index) => {
  // Runs from 112 to 232 degrees. As y points down, the first leaf sits at the lower left, at
  // about (37.8, 99.7), and the last at the upper left.
  const angle = ((112 + index * 20) * Math.PI) / 180;
  const [x, y] = [55 + 46 * Math.cos(angle), 57 + 46 * Math.sin(angle)];
  // In degrees, as SVG's `rotate` expects, unlike the radians above. Adding 90 would lay a leaf
  // along the arc, so 62 tilts it 28 degrees away from that. The seven values differ, which lets
  // them serve as React keys.
  const turn = 112 + index * 20 + 62;
  return { x, y, turn };
});
/**
 * Centred on the origin, so that the rotation turns a leaf about its own middle before the
 * translation carries it to the arc.
 */
const leaf = "M-9 0Q0 -7 9 0Q0 7 -9 0Z";

/** A pin in a golden wreath: twelve strikes in a row. */
export function PerfectTrophy() {
  // The circle finds its gradient by this id, so each trophy gets its own instead of sharing one
  // name.
  const id = useId();
  return (
    <Svg aria-hidden width={vw(110)} height={vw(110)} viewBox="0 0 110 110">
      <Defs>
        <LinearGradient id={id} x1={0} y1={0} x2={0} y2={1}>
          <Stop offset={0} stopColor={gold.light} />
          <Stop offset={1} stopColor={gold.deep} />
        </LinearGradient>
      </Defs>
      <Circle cx={55} cy={57} r={34} fill={`url(#${id})`} />
      {["", "translate(110 0) scale(-1 1)"].map((side) => (
        <G key={side} transform={side}>
          {leaves.map(({ x, y, turn }) => (
            <Path
              key={turn}
              d={leaf}
              transform={`translate(${x} ${y}) rotate(${turn})`}
              fill={gold.deep}
            />
          ))}
        </G>
      ))}
      <Path d={pin(55, 27, 58)} fill={palette.white} />
      <Path d="M50 46.500H60M49.500 51H60.500" stroke={palette.red} strokeWidth={2.4} />
      <Path d="M41 20L37 6L47 12L55 2L63 12L73 6L69 20Z" fill={palette.red} />
    </Svg>
  );
}

/**
 * The colours are also the React keys and must stay different. The lower centres are 50 apart and
 * the slanted sides about 48.9, just over twice the 24 used for drawing.
 */
const balls = [
  { x: 55, y: 34, color: palette.red },
  { x: 30, y: 76, color: palette.blue },
  { x: 80, y: 76, color: palette["light-blue"] },
];

/** Three balls on a stand: three games that belong together. */
export function SeriesTrophy() {
  return (
    <Svg aria-hidden width={vw(110)} height={vw(110)} viewBox="0 0 110 110">
      <Path d="M8 102H102" stroke={palette.sky200} strokeWidth={5} strokeLinecap="round" />
      {balls.map(({ x, y, color }) => (
        <G key={color}>
          <Path d={ring(x, y, 24)} fill={color} />
          <Path d={holes(x, y, 24)} fill={palette.white} />
        </G>
      ))}
      <Path
        d="M14 26L18 34L26 38L18 42L14 50L10 42L2 38L10 34ZM96 18L99 24L105 27L99 30L96 36L93 30L87 27L93 24Z"
        fill={gold.deep}
      />
    </Svg>
  );
}
