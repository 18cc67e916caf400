/*
 * Draws one large picture at a fixed size of 96 design units, on a grid of 80 by 80. The type
 * picks the shapes, and `fill` colours those that name no colour of their own.
 */
import { palette } from "@/core/palette";
import { vw } from "@/core/styles";

import { Drawing, type Shape } from "./Drawing";
import { holes, pin, ring } from "./shapes";

/**
 * `fill` does not reach every part: `pins` keeps its dark tone, and the blue pin and red bands of
 * `logo` stay as they are. The bands come after the pin because later shapes cover earlier ones.
 */
const glyphs = {
  location: [
    { line: ring(40, 40, 24) + "M40 6V24M40 56V74M6 40H24M56 40H74M34 34L46 46M46 34L34 46" },
  ],
  print: [
    {
      line: "M12 34L22 27M58 27L68 34M22 41V10A3 3 0 0 1 25 7H55A3 3 0 0 1 58 10V41M30 18H50M30 26H50M30 34H42M12 34V69A4 4 0 0 0 16 73H64A4 4 0 0 0 68 69V34L43 52A5 5 0 0 1 37 52ZM13.5 71.5L32 49M66.5 71.5L48 49",
    },
  ],
  pins: [{ line: pin(14.5, 12, 52) + pin(65.5, 12, 52) + pin(40, 8, 64), color: "#141515" }],
  ball: [{ line: ring(40, 40, 32) + holes(40, 40, 32, 3.6) }],
  logo: [
    {
      line: "M13 12H67A4 4 0 0 1 71 16V68A4 4 0 0 1 67 72H13A4 4 0 0 1 9 68V16A4 4 0 0 1 13 12ZM9 26H71",
    },
    { area: ring(25, 19, 2.4) + ring(55, 19, 2.4) },
    { area: pin(40, 31, 36), color: palette.blue },
    { area: "M37.5 41.7H42.5V43.5H37.5ZM37.2 45H42.8L43.5 46.8H36.5Z", color: palette.red },
  ],
} satisfies Record<string, Shape[]>;

interface EmptyIconProps {
  type?: keyof typeof glyphs;
  fill?: string;
}

/** The drawing above the message of an empty list. */
export function EmptyIcon({ type, fill = "#040000" }: EmptyIconProps) {
  return (
    <Drawing
      shapes={type ? glyphs[type] : undefined}
      grid={[80, 80]}
      width={vw(96)}
      height={vw(96)}
      color={fill}
    />
  );
}
