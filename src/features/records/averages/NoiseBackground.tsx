import { useId } from "react";
import Svg, { Defs, Path, Pattern, RadialGradient, Rect, Stop } from "react-native-svg";

import { palette } from "@/core/palette";
import { classes } from "@/core/styles";

/** Where each colour glows on the dark ground, and how far. */
const glows = [
  { color: palette["light-blue"], cx: 60, cy: 40, r: 380 },
  { color: palette.purple400, cx: 640, cy: 60, r: 420 },
  { color: palette.red, cx: 560, cy: 460, r: 330 },
  { color: palette.blue, cx: 120, cy: 440, r: 300 },
];

const TILE = 90;
const GRAINS = 420;

/** Fine grain. The steps share no divisor with the tile, so that no line is seen in it. */
const grain = Array.from({ length: GRAINS }, (_, index) => {
  const [x, y] = [(index * 61.803) % TILE, (index * index * 7.548) % TILE];
  return `M${x.toFixed(1)} ${y.toFixed(1)}h1v1h-1z`;
}).join("");

/** The ground of the card for all times. */
export function NoiseBackground() {
  const id = useId();
  return (
    <Svg
      aria-hidden
      width="100%"
      height="100%"
      viewBox="0 0 660 430"
      preserveAspectRatio="xMidYMid slice"
      style={classes("position-absolute")}
    >
      <Defs>
        {glows.map(({ color, ...place }, index) => (
          <RadialGradient
            key={color}
            id={`${id}${index}`}
            gradientUnits="userSpaceOnUse"
            {...place}
          >
            <Stop offset={0} stopColor={color} />
            <Stop offset={1} stopColor={color} stopOpacity={0} />
          </RadialGradient>
        ))}
        <Pattern id={id} width={TILE} height={TILE} patternUnits="userSpaceOnUse">
          <Path d={grain} fill={palette.white} fillOpacity={0.1} />
        </Pattern>
      </Defs>
      <Rect width={660} height={430} fill={palette["deep-blue"]} />
      {glows.map(({ color }, index) => (
        <Rect key={color} width={660} height={430} fill={`url(#${id}${index})`} />
      ))}
      <Rect width={660} height={430} fill={`url(#${id})`} />
    </Svg>
  );
}
