/*
 * Maps a type to shapes on a 70 by 46 grid and hands them to Drawing, with the same side for width
 * and height.
 */
import { vw } from "@/core/styles";

import { Drawing, type IconProps, type Shape } from "./Drawing";
import { holes, pin, ring } from "./shapes";

const ball = (x: number, y: number, radius: number): Shape[] => [
  { line: ring(x, y, radius) },
  { area: holes(x, y, radius) },
];

/**
 * Rows of 4, 3 and 2 circles, each starting 6.5 further right, half the spacing of 13, so they
 * stay centred on x 35: the first row lies at 15.5, 28.5, 41.5 and 54.5.
 */
const rack = [7.2, 18.6, 30].flatMap((y, row) =>
  Array.from({ length: 4 - row }, (_, place) => ring(15.5 + row * 6.5 + place * 13, y, 5)),
);

/**
 * Each key becomes a valid `type`. The two lane-type pins lean apart by 14 degrees, each turned
 * about a point 38 below its y of 5.
 */
const glyphs = {
  lanes: [
    { line: "M4 45L20 17H27M43 17H50L66 45" + pin(35, 1, 27) },
    { area: "M22 38L25.5 44H18.5ZM35 35L38.5 41H31.5ZM48 38L51.5 44H44.5Z" },
  ],
  "lane-type": [
    { line: pin(17, 5, 38), transform: "rotate(-14 17 43)" },
    { line: pin(53, 5, 38), transform: "rotate(14 53 43)" },
    { area: ring(35, 33, 12) + holes(35, 33, 12) },
  ],
  pinsetter: [{ area: rack.join("") }, { line: ring(35, 41, 4) }],
  "center-type": [
    ...ball(23, 27, 17),
    { line: "M41 36C52 41 64 35 61 28C59 23 51 25 53 19C55 14 64 16 66 8" },
    { line: "M41 11C46 11 49 8 48 3" },
  ],
} satisfies Record<string, Shape[]>;

type BigIconType = keyof typeof glyphs;

/** The large drawings of a centre's facilities. */
export function BigIcon({ type, size, fill, style }: IconProps<BigIconType>) {
  // A size of 0 also falls back to vw(78).
  const side = size || vw(78);
  return (
    <Drawing
      shapes={type ? glyphs[type] : undefined}
      grid={[70, 46]}
      width={side}
      height={side}
      color={fill || "#040000"}
      style={style}
    />
  );
}
