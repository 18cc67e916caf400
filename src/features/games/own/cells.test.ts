import { expect, test } from "vitest";

import { getAverage, getRecordedGameCount, getTotalScore, scoreOf } from "./cells";

test.each([
  ["", null],
  ["0", 0],
  [".", 0],
  ["007", 7],
  ["12.", 12],
  ["300", 300],
  ["301", 300],
  ["-20", 0],
])("the text %j is the score %s", (text, score) => {
  expect(scoreOf(text)).toBe(score);
});

test.each([
  [[201, 200, null], 2, 401, 200.5],
  [[150, 0], 2, 150, 75],
  [[201, 200, 200, 200], 4, 801, 200.3],
  [[], 0, 0, 0],
])("%j are %i games, %i pins, an average of %d", (scores, ...figures) => {
  const cells = scores.map((score) => ({ score }));
  expect([getRecordedGameCount(cells), getTotalScore(cells), getAverage(cells)]).toEqual(figures);
});
