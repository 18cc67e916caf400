/*
 * Pins each boundary of progressAt to the second: the start itself already counts, and "new" ends
 * exactly three days, or 72 hours, later.
 */
import { expect, test } from "vitest";

import { progressAt } from "./rules.ts";

const period = { starts_at: "2025-06-01 10:00:00", ends_at: "2025-06-10 18:00:00" };

test.each([
  ["2025-06-01 09:59:59", "yet"],
  ["2025-06-01 10:00:00", "new"],
  ["2025-06-04 09:59:59", "new"],
  ["2025-06-04 10:00:00", "open"],
  ["2025-06-10 00:00:00", "today"],
  ["2025-06-10 18:00:01", "close"],
])("at %s a mission is %s", (now, progress) => {
  expect(progressAt(period, now)).toBe(progress);
});
