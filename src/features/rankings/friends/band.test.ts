/*
 * Checks the arithmetic of the opening row and of the band with plain objects, without rendering
 * anything.
 */
import { expect, test } from "vitest";

import { bandOf, openingRow } from "./band";

// Own row 9 opens at 9 - 3 = 6; own row 19 is held at the last full view, 20 - 7 = 13. An own
// index of -1 marks no row at all.
test.each([
  { length: 7, own: 6, top: 0 },
  { length: 8, own: 3, top: 0 },
  { length: 20, own: 9, top: 6 },
  { length: 20, own: 19, top: 13 },
  { length: 20, own: -1, top: 0 },
])("$length rows with the own at $own open at row $top", ({ length, own, top }) => {
  const rows = Array.from({ length }, (_, index) => ({ is_me: index === own ? "T" : "F" }));
  expect(openingRow(rows)).toBe(top);
});

const falling = [100, 90, 80, 70, 60, 50, 40, 30, 0];

// From row 1, `falling` shows 90 down to 30: 660 * 0.1 - 10 = 56 and 660 * 0.3 - 18 = 180.
test.each([
  ["seven rows", [100, 90, 80, 70, 60, 50, 0], 0, { top: -10, bottom: -18 }],
  ["the middle of the list", falling, 1, { top: 56, bottom: 180 }],
  ["a bounce above the top", falling, -2, { top: -10, bottom: 246 }],
  ["a bounce below the end", falling, 5, { top: 122, bottom: -18 }],
  [
    "a good average without a place",
    [90, 80, 70, 60, 50, 40, 0, 100],
    1,
    { top: -10, bottom: -18 },
  ],
])("the band for %s", (_, dots, topRow, band) => {
  expect(
    bandOf(
      dots.map((dot) => ({ dot })),
      topRow,
    ),
  ).toEqual(band);
});
