/*
 * Pins down the edges of the week: days outside it are dropped, and days without games come out
 * empty.
 */
import { expect, test } from "vitest";

import { comingWeek } from "./record";

test("the schedule holds today and the six days after it, and no other", () => {
  const games = [{ game_time: "19:30", club_name: "핀터지" }];
  const days = ["2026-01-04", "2026-01-03", "2025-12-28", "2025-12-27"];
  const schedule = Object.fromEntries(days.map((day) => [day, games]));

  // Months count from zero, so 11 is December. Comparing entries also checks the order of the
  // days, which comparing objects would not.
  expect(Object.entries(comingWeek(schedule, new Date(2025, 11, 28, 0, 10)))).toEqual([
    ["2025-12-28", games],
    ["2025-12-29", []],
    ["2025-12-30", []],
    ["2025-12-31", []],
    ["2026-01-01", []],
    ["2026-01-02", []],
    ["2026-01-03", games],
  ]);
});
