/*
 * Draws a bowling pin, both as a figure for larger drawings and as a finished icon. The icon is
 * the same figure centred on its own canvas of 20 by 28, so the outline is kept in one place.
 */
import { G, Path, Svg } from "react-native-svg";

import { palette } from "@/core/palette";
import { vw } from "@/core/styles";

interface PinFigureProps {
  /** Its middle. */
  x: number;
  y: number;
  height: number;
  /** In degrees. */
  tilt?: number;
  color: string;
  stripes: string;
}

/** A bowling pin, to stand inside an `Svg`. */
export function PinFigure({ x, y, height, tilt = 0, color, stripes }: PinFigureProps) {
  // The outline runs from -14 to 14, hence the division by 28: a height of 56 scales it by 2. The
  // tilt turns the pin about its middle because the translation is applied last.
  return (
    <G transform={`translate(${x} ${y}) rotate(${tilt}) scale(${height / 28})`}>
      <Path
        d="M0-14C2-14 3.1-12.4 3.1-10.4C3.1-8.4 2-7 2-5C2-2 5.4 .8 5.4 5.4C5.4 8.6 4.2 11.4 3.3 13.3Q3 14 2.2 14H-2.2Q-3 14-3.3 13.3C-4.2 11.4-5.4 8.6-5.4 5.4C-5.4 .8-2-2-2-5C-2-7-3.1-8.4-3.1-10.4C-3.1-12.4-2-14 0-14Z"
        fill={color}
      />
      <Path d="M-2.4-7.3H2.4L2.1-6.2H-2.1ZM-2-5.2H2L2.1-4.1H-2.1Z" fill={stripes} />
    </G>
  );
}

/** The sign of the app's points; `height` is in design units. */
export function PinIcon({
  height = 28,
  color = palette.blue,
}: {
  height?: number;
  color?: string;
}) {
  // The width keeps the ratio of the viewBox: a height of 34 gives about 24.3.
  return (
    <Svg aria-hidden width={vw((height * 20) / 28)} height={vw(height)} viewBox="0 0 20 28">
      <PinFigure x={10} y={14} height={28} color={color} stripes={palette["light-red"]} />
    </Svg>
  );
}
