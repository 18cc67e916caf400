/*
 * Checks the text of a bowler's handicaps on a fixed day, with the ages just below and at the
 * senior limit.
 */
import { expect, test } from "vitest";

import { handicapText } from "./handicaps.ts";

const handicaps = JSON.stringify({
  female: { text: "여성", score: 12 },
  senior: { text: "시니어", score: 5, age: 60 },
  pro: { text: "프로", score: -5 },
  disabled: null,
});

// On 2025-06-18 a birth of 19650619 gives 59 years and 19650618 gives 60.
test.each([
  [{ is_disabled: 1 }, "없음"],
  [{ gender: "female", is_pro: 1 }, "여성 +12, 프로 -5"],
  [{ birth: "19650619" }, "없음"],
  [{ birth: "19650618" }, "시니어 +1"],
  [{ birth: "19500101" }, "시니어 +5"],
  [{ birth: "" }, "없음"],
])("%o gets %s", (facts, text) => {
  const bowler = { gender: "male", birth: "19900101", is_pro: 0, is_disabled: 0, ...facts };
  expect(handicapText({ handicaps }, bowler, "2025-06-18")).toBe(text);
});
