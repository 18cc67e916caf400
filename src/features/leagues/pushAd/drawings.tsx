/*
 * Describes three icons as path data and leaves the component itself to `drawing`. `Calendar`
 * names no colour, so `DayField` passes one.
 */
import { palette } from "@/core/palette";
import { drawing } from "@/ui/icons/drawings";
import { ring } from "@/ui/icons/shapes";

export const Calendar = drawing(48, [24, 24], 2, [
  { line: "M6 5H18A3 3 0 0 1 21 8V18A3 3 0 0 1 18 21H6A3 3 0 0 1 3 18V8A3 3 0 0 1 6 5Z" },
  { line: "M3 10H21M8 3V7M16 3V7" },
]);

export const Megaphone = drawing(
  80,
  [40, 40],
  2,
  [
    { area: ring(20, 20, 20), color: palette.pink },
    { line: "M10 17H16L25 12V28L16 23H10ZM14 23L15.5 29M29 17C30.5 19 30.5 21 29 23" },
  ],
  palette.red,
);

/**
 * The four ticks run from 8 to 13 and from 27 to 32, so they mirror each other about the centre at
 * 20.
 */
export const Target = drawing(
  80,
  [40, 40],
  2,
  [
    { area: ring(20, 20, 20), color: palette.sky600 },
    { line: `${ring(20, 20, 9)}M20 8V13M20 27V32M8 20H13M27 20H32` },
    { area: ring(20, 20, 3) },
  ],
  palette.blue,
);
