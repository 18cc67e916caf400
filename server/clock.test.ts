/*
 * Checks the clock's calendar arithmetic at the ends of months and years, then its Korean offset
 * and its return to real time.
 */
import { expect, test } from "vitest";

import { withClockAt, millis, now, shift, today } from "./clock.ts";

test.each([
  ["2025-05-31", { months: -3 }, "2025-02-28"],
  ["2024-02-29", { years: 1 }, "2025-02-28"],
  ["2025-01-31 23:59:30", { seconds: 40 }, "2025-02-01 00:00:10"],
  ["2025-03-01 00:10:00", { hours: -1 }, "2025-02-28 23:10:00"],
  ["2025-12-31", { days: 1 }, "2026-01-01"],
])("%s and %j is %s", (at, span, result) => {
  expect(shift(at, span)).toBe(result);
});

test("the clock tells Korean time, and something can have happened earlier", () => {
  expect(millis("1970-01-01 09:00:00")).toBe(0);
  // `now()` drops the milliseconds, so even a correct clock lags by up to a second.
  expect(Math.abs(millis() - Date.now())).toBeLessThan(2000);
  const day = withClockAt("2024-12-31 23:30:00", () => [today(), now().slice(0, 13)]);
  expect(day).toEqual(["2024-12-31", "2024-12-31 23"]);
  // Real time again: `withClockAt` has put the old offset back.
  expect(Math.abs(millis() - Date.now())).toBeLessThan(2000);
});
