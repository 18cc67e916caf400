/*
 * Checks the senior table and the two text rules against fixed cases.
 */
import { expect, test } from "vitest";

import { isAverageText, isHandicapText, seniorSteps } from "./rules";

test.each([
  [65, 6, 6, { age: 70, born: "57", points: 6, isLast: true }],
  [50, 20, 20, { age: 69, born: "58", points: 20, isLast: true }],
  [70, 20, 11, { age: 80, born: "47", points: 11, isLast: false }],
  [60, 0, 0, undefined],
])("seniors from %i with up to %i points: %i steps", (age, points, count, last) => {
  // The year is passed in, so the expected birth years don't shift with the calendar.
  const steps = seniorSteps(age, points, 2026);
  expect(steps).toHaveLength(count);
  // An empty table has no last step, hence undefined in the row with 0 points.
  expect(steps.at(-1)).toEqual(last);
  expect(steps.slice(0, -1).some(({ isLast }) => isLast)).toBe(false);
});

// "-" passes as a handicap because the rule also runs during typing.
test.each([
  ["", true, true],
  ["12", true, true],
  ["-12", true, false],
  ["-", true, false],
  [".5", true, true],
  ["123", false, true],
  ["18.5.5", false, true],
  ["1-", false, false],
  ["18a", false, false],
])("%j as a handicap: %s, as an average: %s", (text, handicap, average) => {
  expect([isHandicapText(text), isAverageText(text)]).toEqual([handicap, average]);
});
