/*
 * Pins down how averages, start times and births are written, above all halves that must round up
 * and missing values that must not turn into 0 or today.
 */
import { expect, test } from "vitest";

import { formatAverage, formatBirth, formatStart } from "./format";

test.each([
  [187.25, "187.3"],
  [187.35, "187.4"],
  [199.96, "200.0"],
  ["200.0", "200.0"],
  [0, "0.0"],
  [null, "-"],
  [undefined, "-"],
])("an average of %s reads %s", (average, text) => {
  expect(formatAverage(average)).toBe(text);
});

test("dates read the Korean way, and a missing birth is not today", () => {
  expect(formatStart("2025-03-15T14:00:00")).toBe("3월 15일 토요일 14:00");
  expect(["1990-03-05", null].map(formatBirth)).toEqual(["1990. 03. 05", ""]);
});
