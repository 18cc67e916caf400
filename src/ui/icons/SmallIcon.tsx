/*
 * Draws a named glyph on a 20 by 20 grid, made for half the size of the 40-unit set. The name
 * selects shapes from a constant table, and `Drawing` strokes or fills them in the caller's
 * colour. At the default size the stroke is 2 * 24 / 20 = 2.4 design units, the same weight that a
 * 40-unit glyph has at 48. A missing name leaves an empty box of the same size.
 */
import { vw } from "@/core/styles";

import { Drawing, type IconProps, type Shape } from "./Drawing";
import { holes, ring } from "./shapes";

/**
 * One drawing under two names, `people` and `users`; a change here shows under both.
 */
const people: Shape[] = [
  {
    line:
      ring(10, 7.5, 2.8) +
      "M4.8 17.5C4.8 14.8 7 13.2 10 13.2S15.2 14.8 15.2 17.5M5 3.2A2.4 2.4 0 0 0 3.8 7.8M1 14C1 12.5 1.8 11.4 3.2 10.9M15 3.2A2.4 2.4 0 0 1 16.2 7.8M19 14C19 12.5 18.2 11.4 16.8 10.9",
  },
];

/**
 * Coordinates run from 0 to 20, so a path from a 40-unit table has to be halved before it fits
 * here. The balls pass their own hole radius: for `ball` the default would be 8 * 0.13 = 1.04, and
 * 1.2 is given instead. Their holes are areas of their own, filled dots inside a stroked ring, not
 * cuts in a disc.
 */
const glyphs = {
  location1: [
    {
      line:
        "M10 18.5C6.2 14.9 3.5 11.6 3.5 8A6.5 6.5 0 0 1 16.5 8C16.5 11.6 13.8 14.9 10 18.5Z" +
        ring(10, 8, 2),
    },
  ],
  location2: [
    { line: ring(10, 10, 6) + "M10 1V4M10 16V19M1 10H4M16 10H19" },
    { area: ring(10, 10, 1.8) },
  ],
  time: [{ line: ring(10, 10, 8) + "M10 5V10H14" }],
  plus: [{ line: "M10 2V18M2 10H18" }],
  times: [{ line: "M3 3L17 17M17 3L3 17" }],
  "rounded-times": [{ line: ring(10, 10, 8) + "M7 7L13 13M13 7L7 13" }],
  tel: [
    {
      line: "M6.4 2.5C6.9 2.3 7.4 2.5 7.6 3L8.9 6.2C9.1 6.7 9 7.1 8.6 7.5L7.2 8.9C8 10.6 9.4 12 11.1 12.8L12.5 11.4C12.9 11 13.3 10.9 13.8 11.1L17 12.4C17.5 12.6 17.7 13.1 17.5 13.6L16.9 15.9C16.7 16.5 16.2 16.9 15.6 16.9C8.7 16.9 3.1 11.3 3.1 4.4C3.1 3.8 3.5 3.3 4.1 3.1Z",
    },
  ],
  clock: [{ line: ring(10, 11.5, 6.5) + "M10 8V11.5H12.5M2 5L5 2M18 5L15 2" }],
  cost: [{ line: ring(10, 10, 8.5) + "M6 7L8 13L10 8L12 13L14 7" }],
  shoes: [
    {
      line: "M2 4.5V15.5H18V13.5C18 11.5 16 11 14 10.3C11.8 9.5 10.5 7 9 4.5C7 6 4.5 6 2 4.5ZM8.5 10L10.7 8.5",
    },
  ],
  people,
  "arrow-down": [{ line: "M3 6.5L10 13.5L17 6.5" }],
  "arrow-right": [{ line: "M6.5 3L13.5 10L6.5 17" }],
  "arrow-left": [{ line: "M13.5 3L6.5 10L13.5 17" }],
  check: [{ line: "M2.5 10.5L7.5 15.5L17.5 4.5" }],
  user: [{ line: ring(10, 6, 3.8) + "M2.5 18C2.5 14.7 5.7 12.8 10 12.8S17.5 14.7 17.5 18Z" }],
  notice: [{ line: "M2.5 7.5V12H6L14.5 16.5V3L6 7.5ZM6 12L7.5 17.5M18 8.5V11" }],
  ball: [{ line: ring(10, 10, 8) }, { area: holes(10, 10, 8, 1.2) }],
  users: people,
  thunder: [{ line: "M11.5 2L4 11.5H9.5L8.5 18L16 8.5H10.5Z" }],
  practice: [
    { line: ring(8, 12, 6.5) + "M12 3L13.5 1.5M15 6L18.5 2.5M17 9L18.5 7.5" },
    { area: holes(8, 12, 6.5, 1) },
  ],
  comment: [
    { line: "M10 2A8 8 0 0 1 10 18H3A1 1 0 0 1 2 17V10A8 8 0 0 1 10 2Z" },
    { area: ring(6.5, 10, 1.1) + ring(10, 10, 1.1) + ring(13.5, 10, 1.1) },
  ],
  eye: [
    {
      line: "M1.5 10C3.5 6.3 6.5 4.5 10 4.5S16.5 6.3 18.5 10C16.5 13.7 13.5 15.5 10 15.5S3.5 13.7 1.5 10Z",
    },
    { area: ring(10, 10, 2.5) },
  ],
  reporter: [
    {
      line: "M10 18C6 15.3 1.5 12 1.5 7C1.5 4 3.7 2 6 2C7.7 2 9.2 2.9 10 4.4C10.8 2.9 12.3 2 14 2C16.3 2 18.5 4 18.5 7C18.5 12 14 15.3 10 18Z",
    },
    {
      area: "M7.5 6.5H10.6A2.2 2.2 0 0 1 11.3 10.8L12.8 13H11.2L9.9 10.9H8.9V13H7.5ZM8.9 7.8V9.7H10.5A.95.95 0 0 0 10.5 7.8Z",
    },
  ],
  heart: [
    {
      line: "M10 17.5C6 14.9 1.5 11.7 1.5 7C1.5 4.2 3.6 2.3 6 2.3C7.7 2.3 9.2 3.3 10 4.8C10.8 3.3 12.3 2.3 14 2.3C16.4 2.3 18.5 4.2 18.5 7C18.5 11.7 14 14.9 10 17.5Z",
    },
  ],
} satisfies Record<string, Shape[]>;

/**
 * Follows the keys of the table: a new entry is accepted as a `type` at once, and a removed one
 * fails to compile where it is still used.
 */
export type SmallIconType = keyof typeof glyphs;

/** Glyphs that lead a line of text or stand for a small action. */
export function SmallIcon({ type, size, fill = "#040000", style }: IconProps<SmallIconType>) {
  // Both an absent size and 0 fall back to 24 design units; other sizes are taken as points.
  const side = size || vw(24);
  return (
    <Drawing
      shapes={type ? glyphs[type] : undefined}
      grid={[20, 20]}
      width={side}
      height={side}
      color={fill}
      style={style}
    />
  );
}
