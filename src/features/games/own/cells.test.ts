import { expect, test } from "vitest";

import {
  asSent,
  cellsToSave,
  getAverage,
  getRecordedGameCount,
  getTotalScore,
  scoreOf,
} from "./cells";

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

const cells = (...scores: (number | null)[]) =>
  scores.map((score, index) => ({
    gameNumber: index + 1,
    score,
    perfect: false,
    allcover: false,
  }));

test("cells are sent that hold something or did, also by an earlier try", () => {
  const opened = cells(null, 180, null, null);
  const tried = { opened, edited: cells(187, 180, 150, null) };
  const edits = { opened, edited: cells(187, null, null, null), sent: asSent(tried) };
  // The try was carried out, and somebody has entered the last game.
  const sent = cellsToSave(cells(187, 180, 150, 201), edits);
  expect(sent.map(({ score }) => score)).toEqual([187, null, null, 201]);
  expect(cellsToSave(opened, edits).map(({ gameNumber }) => gameNumber)).toEqual([1, 2]);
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
