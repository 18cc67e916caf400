/*
 * Checks the counting formula alone, without frames or a component: its first steps and the exact
 * tick where it ends.
 */
import { expect, test } from "vitest";

import { countAfter } from "./countUp";

test("a count rises by a tenth of what is left", () => {
  expect([1, 2, 3, 4].map((ticks) => countAfter(ticks, 100))).toEqual([10, 19, 28, 35]);
  expect([1, 2, 3, 4].map((ticks) => countAfter(ticks, 10_000))).toEqual([1000, 1900, 2710, 3439]);
});

test.each([
  [0, 0],
  [1, 1],
  [100, 44],
  [1000, 66],
  [10_000, 88],
  [100_000, 110],
])("a count to %i ends at tick %i", (max, ticks) => {
  expect(countAfter(ticks, max)).toBe(max);
  // A count to 0 is over at tick 0 and has no earlier tick.
  if (max > 0) expect(countAfter(ticks - 1, max)).toBeLessThan(max);
});
