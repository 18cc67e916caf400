/*
 * Pins down how a post's title is shortened, how picking one day changes the others, and what
 * makes a form complete.
 */
import { expect, test } from "vitest";

import { isComplete, newForm, withDate } from "./form";

/**
 * Complete although its title is empty, with both other days before the start on the 20th.
 */
const filled = {
  ...newForm(""),
  startedAt: "2025-05-20",
  registStartedAt: "2025-05-09",
  pushStartedAt: "2025-05-12",
  copy: "가",
};

// 25 characters fit; 26 are cut to 22 plus three dots, which makes 25 again. In the last case the
// 22nd unit is the first half of an emoji, so the cut falls back to 21.
test.each([
  ["가".repeat(25), "가".repeat(25)],
  ["가".repeat(26), `${"가".repeat(22)}...`],
  [`${"가".repeat(21)}🎳🎳🎳`, `${"가".repeat(21)}...`],
])("the post %s starts the title as %s", (post, title) => {
  expect(newForm(post).title).toBe(title);
});

// A new start clears the days that no longer lie before it, even one that is equal. A push day
// that is too late is moved instead: the 25th becomes the 19th, one day before the start.
test.each([
  ["startedAt", "2025-05-30", ["2025-05-09", "2025-05-12"]],
  ["startedAt", "2025-05-10", ["2025-05-09", ""]],
  ["startedAt", "2025-05-09", ["", ""]],
  ["pushStartedAt", "2025-05-25", ["2025-05-09", "2025-05-19"]],
  ["registStartedAt", "2025-05-15", ["2025-05-15", "2025-05-12"]],
] as const)("picking %s as %s leaves %j", (field, day, days) => {
  const { registStartedAt, pushStartedAt } = withDate(filled, field, day);
  expect([registStartedAt, pushStartedAt]).toEqual(days);
});

test.each([
  [{}, true],
  [{ copy: " \n " }, false],
  [{ pushStartedAt: "" }, false],
])("a form without a title and with %j is complete: %s", (change, expected) => {
  expect(isComplete({ ...filled, ...change })).toBe(expected);
});
