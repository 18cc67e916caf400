/*
 * Checks the placing of contenders and the turning of period codes into first and last days, on
 * small made-up data without a server.
 */
import { expect, test } from "vitest";

import { honorPeriod, rank } from "./rules.ts";

const row = (id: number, average: number, isQualified = true) => ({ id, average, isQualified });

test("equal averages share a place, and the change is that since the day before", () => {
  // Four are qualified today, so place 1 is 25 percent. Contender 1 falls from 2 to 4, a change of
  // -2; contender 4 had no place before, hence null.
  const today = [row(1, 180), row(2, 250, false), row(3, 200), row(4, 190), row(5, 190)];
  const before = [row(1, 210), row(2, 250), row(3, 200), row(4, 190, false), row(5, 170)];
  expect(rank(today, before).map((row) => [row.id, row.place, row.change, row.percent])).toEqual([
    [3, 1, 2, 25],
    [4, 2, null, 50],
    [5, 2, 2, 50],
    [1, 4, -2, 100],
    [2, null, null, null],
  ]);
});

// The last case needs a leap year to end on the 29th.
test.each([
  ["", "2024-01-01", "2024-12-31"],
  ["1q", "2024-01-01", "2024-03-31"],
  ["4q", "2024-10-01", "2024-12-31"],
  ["PQ", "2024-01-01", "2024-06-30"],
  ["LQ", "2024-07-01", "2024-12-31"],
  ["02", "2024-02-01", "2024-02-29"],
])("the period '%s' runs from %s to %s", (code, from, to) => {
  expect(honorPeriod(2024, code)).toEqual({ from, to });
});
