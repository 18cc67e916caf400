/*
 * Checks the pure functions on score cells: reading typed text, laying edits over stored cells,
 * choosing what to send, and working out the count, total and average.
 */
import { expect, test } from "vitest";

import { asSent } from "@/features/meetups/shared/scoreEdits";

import {
  type CellEdits,
  cellsToSave,
  changeCell,
  editCells,
  getAverage,
  getRecordedGameCount,
  getTotalScore,
  scoreOf,
} from "./cells";
import type { ScoreCell } from "./types";

// Empty text means no score, which differs from 0; the other results are held between 0 and 300.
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

test("cells are sent that hold something or did, as the member has made them", () => {
  const opened = cells(null, 180, null, null);
  const type = (edits: CellEdits, gameNumber: number, score: number | null) =>
    editCells(opened, edits, (shown) => changeCell(shown, gameNumber, () => ({ score })));
  // Game 3 is typed as 150, marked as sent and then cleared; game 1 gets 150 afterwards.
  const moved = type(type(asSent(type({}, 3, 150)), 3, null), 1, 150);
  const sentOver = (stored: ScoreCell[]) =>
    cellsToSave(stored, moved).map(({ gameNumber, score }) => [gameNumber, score]);
  // Game 3 is empty in the stored cells and empty again in the edits, so it is left out, as is the
  // untouched game 4.
  expect(sentOver(opened)).toEqual([
    [1, 150],
    [2, 180],
  ]);
  // The first try was carried out, and somebody has entered the last game.
  expect(sentOver(cells(null, 180, 150, 201))).toEqual([
    [1, 150],
    [2, 180],
    [3, null],
    [4, 201],
  ]);
});

// 801 pins over four games are 200.25, which is rounded to 200.3; a 0 counts as a game, null does
// not.
test.each([
  [[201, 200, null], 2, 401, 200.5],
  [[150, 0], 2, 150, 75],
  [[201, 200, 200, 200], 4, 801, 200.3],
  [[], 0, 0, 0],
])("%j are %i games, %i pins, an average of %d", (scores, ...figures) => {
  const cells = scores.map((score) => ({ score }));
  expect([getRecordedGameCount(cells), getTotalScore(cells), getAverage(cells)]).toEqual(figures);
});
