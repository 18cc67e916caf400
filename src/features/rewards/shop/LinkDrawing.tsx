/*
 * Draws a phone and a shopping bag, each in a pale circle, with a green tick between them. The
 * paths are built once, when the module loads, on a grid of 310 by 150. `LinkDrawing` hands them
 * to `Drawing` at 620 by 300 in `vw` units, twice the grid both ways, so the proportions hold.
 */
import { palette } from "@/core/palette";
import { vw } from "@/core/styles";
import { Drawing, type Shape } from "@/ui/icons/Drawing";
import { holes, pin, ring } from "@/ui/icons/shapes";

const phone =
  "M62 24h44a10 10 0 0 1 10 10v82a10 10 0 0 1-10 10H62a10 10 0 0 1-10-10V34a10 10 0 0 1 10-10z";
const bag = "M198 52h60l7 66a7 7 0 0 1-7 8h-60a7 7 0 0 1-7-8z";
/**
 * A four-pointed star, 12 units wide and high, around (x, y). It starts at the top tip and runs
 * clockwise; each curve has its control point one unit from the centre, which draws the sides
 * inwards.
 */
const sparkle = (x: number, y: number) => `M${x} ${y - 6}q1 5 6 6q-5 1-6 6q-1-5-6-6q5-1 6-6z`;

/**
 * Ordered from the background to the details, since a filled area covers what was painted before
 * it.
 */
const shapes: Shape[] = [
  {
    area: "M18 0h274a18 18 0 0 1 18 18v114a18 18 0 0 1-18 18H18a18 18 0 0 1-18-18V18A18 18 0 0 1 18 0z",
    color: palette.sky100,
  },
  { area: ring(84, 75, 58) + ring(228, 75, 58), color: palette["light-sky"] },
  { area: phone, color: palette.white },
  { line: `${phone}M77 32h14` },
  { area: ring(84, 72, 20) + holes(84, 72, 20), color: palette.blue },
  { line: "M68 104h32M74 112h20", color: palette.sky200 },
  { area: bag, color: palette.red },
  { line: "M213 60V42a15 15 0 0 1 30 0v18" },
  { area: pin(228, 68, 48), color: palette.white },
  { line: "M224 81h8", color: palette.red },
  { line: "M123 75h2M131 75h2M179 75h2M187 75h1", color: palette.sky200 },
  { area: ring(156, 75, 17), color: palette.green },
  { line: "M149 75l5 5l9-10", color: palette.white },
  { area: sparkle(272, 34) + sparkle(34, 108), color: palette.yellow },
  { area: sparkle(150, 32) + sparkle(284, 104), color: palette.sky300 },
];

/** The app and the shop's bag, joined. */
export function LinkDrawing() {
  return (
    <Drawing
      shapes={shapes}
      grid={[310, 150]}
      width={vw(620)}
      height={vw(300)}
      color={palette["deep-blue"]}
    />
  );
}
