/*
 * Pins the text and red marks of the scoreboard cells, the handicap that applies and the place
 * column, by calling the row helpers with partial rows and rendering nothing.
 */
import { expect, test } from "vitest";

import { getHandicap, placeOf, summaryOf } from "./rows";

// Red marks a high score, so 200 has it and 199 does not, but in the fourth cell it marks a
// negative difference. The empty text between two bars is a missing base average.
test.each([
  [
    { sum: 562, average: 187.333, standAverage: 190.8, ocha: -3.5, oneGame: 207 },
    "562|187.3|190.8|red -3.5|red 207",
  ],
  [
    { sum: 403, average: 201.5, standAverage: 200, ocha: 4, oneGame: 199 },
    "403|red 201.5|red 200|4|199",
  ],
  [{ sum: 0, average: 0, standAverage: null, ocha: 0, oneGame: 0 }, "-|-||-|-"],
  [{}, "-|-||-|-"],
])("the summary of %j", (row, shown) => {
  const cells = summaryOf(row).map(({ text, isRed }) => (isRed ? `red ${text}` : text));
  expect(cells.join("|")).toBe(shown);
});

// An own handicap of 0 counts as none and gives way to the club's 5.
test.each([
  [0, 5, 5],
  [-5, 12, -5],
  [null, null, 0],
])("an own handicap of %s beside the club's %s shows %s", (memberHandicap, clubHandicap, shown) => {
  expect(getHandicap({ memberHandicap, clubHandicap })).toBe(shown);
});

test.each([
  ["lane", 3, "3-2"],
  ["lane", null, "-"],
  ["ocha", 3, "5"],
] as const)("the fifth row by %s on lane %s reads %s", (sort, laneNumber, shown) => {
  expect(placeOf({ laneNumber, laneSubNumber: 2 }, sort, 4)).toBe(shown);
});
