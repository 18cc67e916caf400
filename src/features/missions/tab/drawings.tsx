/*
 * Keeps the tab's artwork as lists of shapes in SVG path notation and wraps them in small
 * components. Coordinates are in the units of each drawing's own grid, and Drawing receives that
 * grid together with the size on screen, so a picture can be resized without touching its paths.
 */
import { palette } from "@/core/palette";
import { vw } from "@/core/styles";
import { Drawing, type Shape } from "@/ui/icons/Drawing";
import { holes, pin, ring } from "@/ui/icons/shapes";

/**
 * Path of a rounded rectangle, clockwise from the end of its top left corner. Each side is
 * shortened by 2r and each corner is a quadratic curve: `box(3, 5, 26, 24, 5)` starts at 8,5, runs
 * 16 to the right, turns, then runs 14 down. `r` may be at most half the shorter side, or the
 * sides turn negative and the outline folds back.
 */
const box = (x: number, y: number, width: number, height: number, r: number) =>
  `M${x + r} ${y}h${width - 2 * r}q${r} 0 ${r} ${r}v${height - 2 * r}q0 ${r} ${-r} ${r}h${2 * r - width}q${-r} 0 ${-r} ${-r}v${2 * r - height}q0 ${-r} ${r} ${-r}z`;

/**
 * Order matters, as later shapes cover earlier ones: the timer's white disc of radius 9 over the
 * green one of 12.5 leaves a rim of 3.5. `satisfies` checks the shapes but keeps the exact keys,
 * which RowIconName needs.
 */
const rowIcons = {
  attendance: [
    { area: box(3, 5, 26, 24, 5), color: palette["light-sky"] },
    { area: "M8 5h16q5 0 5 5v3H3v-3q0-5 5-5z", color: palette.blue },
    { line: "M10 3v4M22 3v4", color: palette["deep-blue"] },
    { line: "M11 20.5l3.5 3.5l6.5-7", color: palette.red },
  ],
  video: [
    { area: box(2, 5, 28, 22, 6), color: palette.blue300 },
    { area: "M13 11.5q0-1.5 1.4-.8l7 4.4q1.2.9 0 1.8l-7 4.4q-1.4.7-1.4-.8z", color: palette.white },
  ],
  cards: [
    {
      area: "M3.5 6.5L15 3.5q3-.6 3.6 2.2L22 23L9 28q-3 .6-3.6-2.2L1.4 10q-.5-2.8 2.1-3.5z",
      color: palette.green100,
    },
    { area: box(11, 5, 19, 25, 3.5), color: palette.green },
    { area: pin(20.5, 9, 17), color: palette.white },
  ],
  timer: [
    { line: "M13 2.5h6M16 3v3M25 8.5l2-2", color: palette["deep-blue"] },
    { area: ring(16, 18, 12.5), color: palette.green600 },
    { area: ring(16, 18, 9), color: palette.white },
    { line: "M16 12.5V18l3.5 2.5", color: palette["deep-blue"] },
  ],
} satisfies Record<string, Shape[]>;

/**
 * Follows the keys above, so a new icon needs only an entry there, and a misspelt name fails to
 * compile.
 */
export type RowIconName = keyof typeof rowIcons;

export function RowIcon({ name }: { name: RowIconName }) {
  return (
    <Drawing
      shapes={rowIcons[name]}
      grid={[32, 32]}
      width={vw(52)}
      height={vw(52)}
      color={palette.blue}
    />
  );
}

/**
 * The grid of 36 by 44 is drawn at 76 by 93, about 2.11 times in both directions; change one side
 * alone and the proportions no longer match.
 */
const trophy: Shape[] = [
  { line: "M9 16H3.5q-.5 9 7 10.5M27 16h5.5q.5 9-7 10.5", color: "#F5A800" },
  { area: "M16 30h4v8h4q2 0 2 2v3H10v-3q0-2 2-2h4z", color: "#F5A800" },
  { area: "M8 12h20v10a10 10 0 0 1-20 0z", color: "#FFCB2E" },
  { area: pin(18, 15, 13), color: palette.white },
  { line: "M8 6L6 3", color: palette.red },
  { line: "M18 6V1", color: palette.blue300 },
  { line: "M28 6l2-3", color: palette["light-red"] },
];

export function Trophy() {
  return (
    <Drawing
      shapes={trophy}
      grid={[36, 44]}
      width={vw(76)}
      height={vw(93)}
      color={palette.yellow}
    />
  );
}

/**
 * The faint disc comes first because it is the backdrop of the rest. The grid of 76 by 40 is shown
 * at exactly twice its size.
 */
const goods: Shape[] = [
  { area: ring(42, 34, 36), color: "rgba(255, 255, 255, 0.1)" },
  { area: pin(15, 7, 28), color: palette.white },
  { area: "M12.9 14.5h4.2v1.6h-4.2z", color: palette.red },
  { line: "M35 16v-4a6 6 0 0 1 12 0v4", color: palette.white },
  { area: "M29 14h24l2 18q0 3-3 3H30q-3 0-3-3z", color: palette.red },
  { area: ring(58, 26, 9), color: palette.yellow },
  { area: holes(58, 26, 9), color: palette["deep-blue"] },
];

/** A pin, a shopping bag and a ball, for the shop's banner. */
export function ShopGoods() {
  return (
    <Drawing shapes={goods} grid={[76, 40]} width={vw(152)} height={vw(80)} color={palette.white} />
  );
}
