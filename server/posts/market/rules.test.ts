/*
 * Checks `wholeMonths` at its edges: one second short of a month, a short February, the turn of a
 * year, and times in reverse order.
 */
import { expect, test } from "vitest";

import { wholeMonths } from "./rules.ts";

test.each([
  ["2025-05-20 10:00:00", "2025-06-20 09:59:59", 0],
  ["2025-05-20 10:00:00", "2025-06-20 10:00:00", 1],
  ["2025-01-31 10:00:00", "2025-02-28 12:00:00", 1],
  ["2023-11-05 10:00:00", "2025-01-06 10:00:00", 14],
  ["2025-06-20 10:00:00", "2025-04-01 10:00:00", 0],
])("from %s to %s are %i whole months", (from, to, months) => {
  expect(wholeMonths(from, to)).toBe(months);
});
