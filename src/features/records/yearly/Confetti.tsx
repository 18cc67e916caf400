/*
 * Draws 28 scraps, seven of each colour, from fixed arithmetic instead of chance, so they lie the
 * same on each render.
 */
import Svg, { Path } from "react-native-svg";

import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";

const colors = [palette.pink80, palette.yellow, palette.sky80, palette.purple];

/** Scraps above and below the trophy, clear of the text beside it. */
const scraps = colors.map((color, shade) => ({
  color,
  path: Array.from({ length: 7 }, (_, index) => {
    const place = shade * 7 + index;
    // Even places land at the top, y from 14 to 76, odd ones 206 lower. Place 9 comes to about x
    // 142.2, y 247.3.
    const [x, y] = [12 + ((place * 61.8) % 142), 14 + ((place * 23.7) % 62) + (place % 2) * 206];
    const lean = ((place * 5) % 12) - 6;
    return `M${x} ${y}l10 ${lean}l${-lean / 2} 6l-10 ${-lean}Z`;
  }).join(""),
}));

export function Confetti() {
  return (
    <Svg
      aria-hidden
      width={vw(170)}
      height={vw(300)}
      viewBox="0 0 170 300"
      style={classes("position-absolute top-0 left-0")}
    >
      {scraps.map(({ color, path }) => (
        <Path key={color} d={path} fill={color} fillOpacity={0.7} />
      ))}
    </Svg>
  );
}
