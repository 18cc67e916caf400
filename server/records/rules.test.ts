/*
 * Tries the pure rules at their edges; the day is passed in where a rule depends on it, so no
 * clock is needed.
 */
import { expect, test } from "vitest";

import { diaryYears, monthsUpTo, productHandicap, tierOf } from "./rules.ts";

// Months go back first, then a day is added: 31 May gives the end of February, and so 1 March.
test.each([
  ["2025-06-18", "2025-03-19"],
  ["2025-05-31", "2025-03-01"],
  ["2024-01-01", "2023-10-02"],
])("three months up to %s begin on %s", (to, from) => {
  expect(monthsUpTo(to, 3)).toEqual({ from, to });
});

const man = { is_female: 0, is_pro: 0, is_disabled: 0, birth: "19880412" };

// The third is 12 - 5 + 7 = 14. A birthday tomorrow still counts as 59 and gives 0, today's makes
// 60 and gives 1; 85 years stop at 5.
test.each([
  [man, 0],
  [{ ...man, is_female: 1 }, 12],
  [{ ...man, is_female: 1, is_pro: 1, is_disabled: 1 }, 14],
  [{ ...man, birth: "19650619" }, 0],
  [{ ...man, birth: "19650618" }, 1],
  [{ ...man, birth: "19620101" }, 4],
  [{ ...man, birth: "19400101" }, 5],
  [{ ...man, birth: "" }, 0],
])("%o has a handicap of %i", (bowler, handicap) => {
  expect(productHandicap(bowler, "2025-06-18")).toBe(handicap);
});

// Averages are not rounded, so 219.9 stays below 220.
test.each([
  [8, 250, undefined],
  [9, 220, "마귀&마녀"],
  [9, 219.9, "볼고수2"],
  [50, 150, "신생아2"],
  [50, 0, "거북이"],
])("%i games of %d: %s", (games, average, tier) => {
  expect(tierOf({ games, average })).toBe(tier);
});

test("the diary of a year is announced on its last day", () => {
  expect(diaryYears("2025-12-30")).toEqual({ prevYear: 2024, year: 2025 });
  expect(diaryYears("2025-12-31")).toEqual({ prevYear: 2025, year: 2026 });
  expect(diaryYears("2026-01-08")).toEqual({ prevYear: 2025, year: 2026 });
});
