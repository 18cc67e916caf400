/*
 * Checks the club rules as plain functions, without a server. A table of days pins down the base
 * periods; the handicap cases lay small changes over one policy and one bowler, then compare the
 * points that result.
 */
import { expect, test } from "vitest";

import { basePeriod, policyHandicap, heldPoints } from "./rules.ts";

// For lq on 2025-05-31, May is one month into its quarter, so the running quarter starts on 04-01
// and the period is the three months before it.
test.each([
  ["r1", "2025-06-18", "2025-05-18", "2025-06-17"],
  ["r3", "2025-06-18", "2025-03-18", "2025-06-17"],
  ["r6", "2025-01-01", "2024-07-01", "2024-12-31"],
  ["l1", "2025-01-15", "2024-12-01", "2024-12-31"],
  ["lq", "2025-05-31", "2025-01-01", "2025-03-31"],
  ["lq", "2025-07-01", "2025-04-01", "2025-06-30"],
  ["lh", "2025-06-30", "2024-07-01", "2024-12-31"],
] as const)("%s on %s: %s to %s", (code, day, from, to) => {
  expect(basePeriod(code, day)).toEqual({ from, to });
});

const policy = {
  has_total: 0,
  total_max: 20,
  has_female: 1,
  female_points: 12,
  has_pro: 1,
  pro_points: -5,
  has_disabled: 0,
  disabled_points: 7,
  has_senior: 1,
  senior_age: 65,
  senior_max: 6,
};
const woman = { is_female: 1, is_pro: 0, is_disabled: 1, birth: "19620307" };
/**
 * The year is fixed at 2026, so birth year 1962 gives age 65 and one senior point: 12 + 1 = 13.
 */
const handicap = (changes: object, bowler: object = {}, own = 0) =>
  policyHandicap({ ...policy, ...changes }, { ...woman, ...bowler }, own, 2026);

test.each([
  ["65 this year", handicap({}), 13],
  ["64 this year", handicap({}, { birth: "19631231" }), 12],
  ["the oldest", handicap({}, { birth: "19400101" }), 18],
  ["unknown birth", handicap({}, { birth: "" }), 12],
  ["every kind", handicap({ has_disabled: 1 }, { is_pro: 1 }), 15],
  ["stopped at the total", handicap({ has_disabled: 1, has_total: 1, total_max: 15 }), 15],
  ["a pro's stays below 0", handicap({ has_total: 1 }, { is_female: 0, is_pro: 1, birth: "" }), -5],
  ["the member's own", handicap({}, {}, -3), -3],
])("%s", (_, { applied }, expected) => {
  expect(applied).toBe(expected);
});

// The sum 13 is cut to 10, but the parts stay uncut, so FM still holds 12.
test("typed scores hold what the club says", () => {
  const points = handicap({ has_total: 1, total_max: 10 });
  expect(points).toMatchObject({ female: 12, senior: 1, club: 10 });
  expect(heldPoints("F", points)).toBe(0);
  expect(heldPoints("T", points)).toBe(10);
  expect(heldPoints("FM", points)).toBe(12);
});
