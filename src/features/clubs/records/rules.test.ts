/*
 * Checks the months of a period and the wording of total pins.
 */
import { expect, test } from "vitest";

import { formatSum, monthsOf } from "./rules";

// `toEqual` ignores undefined properties, so the last case also accepts an empty object.
test.each([
  [2024, "", "2024-01", "2024-12"],
  [2024, "2q", "2024-04", "2024-06"],
  [2024, "LQ", "2024-07", "2024-12"],
  [2024, "07", "2024-07", "2024-07"],
  [undefined, "2q", undefined, undefined],
])("year %s, period '%s': %s to %s", (year, period, startedAt, endedAt) => {
  expect(monthsOf(year, period)).toEqual({ startedAt, endedAt });
});

// The decimal is cut off, not rounded: 19,999 must not read 2.0.
test.each([
  [9999, true, "9,999"],
  [10_000, true, "1.0 만"],
  [19_999, true, "1.9 만"],
  [12_345_678, true, "1,234.5 만"],
  [19_999, false, "19,999"],
])("%i pins, summarised %s: %s", (sum, isShort, text) => {
  expect(formatSum(sum, isShort)).toBe(text);
});
