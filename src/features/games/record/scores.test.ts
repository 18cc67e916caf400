/*
 * Pins down which cells a save sends and what a tap on a mark leaves behind. The save test builds
 * its edits as the screen's data would hold them, by merging a change into the stored result
 * through editResult, and hands them to rowsToSave.
 */
import { expect, test } from "vitest";

import { editResult } from "@/features/meetups/shared/scoreEdits";

import { cellKey, type Result, rowsToSave, type Scores, storedResult, toggledMark } from "./scores";

/**
 * The seats carry their ids as texts while the stored row has the number 1, so the tests pass only
 * if keyOf brings both to the same key.
 */
const [first, second] = [{ clubmb_idx: "1" }, { clubmb_idx: "2" }];
const rows = [{ clubmb_idx: 1, game1_input_score: 180, game1_is_allcover: "T" as const }];

const enter = (scores: Scores, seat: typeof first, game: number, change: Partial<Result>) =>
  editResult(scores, cellKey(seat, game), storedResult(rows, seat, game), change);

test("every game is sent, be it stored, typed or cleared, but none that was and is empty", () => {
  // The first bowler's game 2 and the second's game 1 have neither score nor mark, stored or
  // typed, so neither appears in the expected rows.
  const typed = enter({}, second, 2, { score: "301", perfect: true });
  const stored = { game1_input_score: 180, game1_is_allcover: "T", game1_is_perfect: "F" };
  const sent = {
    ...second,
    ...{ game2_input_score: "301", game2_is_allcover: "F", game2_is_perfect: "T" },
  };
  expect(rowsToSave([first, second], [1, 2], rows, typed)).toEqual([{ ...first, ...stored }, sent]);
  // Clearing the score 180 leaves the stored all-cover alone. The cell still goes out, with a null
  // score, because it was not empty before.
  const cleared = enter(typed, first, 1, { score: null });
  expect(rowsToSave([second, first], [1, 2], rows, cleared)).toEqual([
    sent,
    { ...first, ...stored, game1_input_score: null },
  ]);
});

test.each([
  [{}, "allCover", { allCover: true, perfect: false }],
  [{ allCover: true }, "perfect", { allCover: false, perfect: true }],
  [{ allCover: true, perfect: true }, "allCover", { allCover: false, perfect: false }],
] as const)("on %o a tap for %s leaves %o", (marks, tapped, left) => {
  expect(toggledMark({ score: 200, allCover: false, perfect: false, ...marks }, tapped)).toEqual(
    left,
  );
});
