/*
 * Checks how the raw text of a found game becomes its row, and how a tap changes the selection.
 */
import { expect, test } from "vitest";

import { pick, readGame } from "./foundGames";

const found = {
  sidx: 1,
  bname: "김하늘",
  indate: "2025-06-18",
  intime: "19:30",
  lane: 7,
  mode: "OPEN",
  score: 190,
};

// Blanks at the end are trimmed before the split. In the second case four frames are cut to three,
// so "X" and its "20" drop out together.
test.each([
  ["9-  X  9-", "9 28 37", [["9", "-"], ["X"], ["9", "-"]], ["9", "28", "37"]],
  ["X  9/  ER  9- ", "20 39 39 48", [["9", "/"], ["ER"], ["9", "-"]], ["39", "39", "48"]],
])("the last three frames of %j", (v_data, s_data, frames, scores) => {
  expect(readGame({ ...found, v_data, s_data })).toMatchObject({ frames, scores });
});

const games = (...ids: (number | string)[]) => ids.map((sidx) => ({ sidx }));
/**
 * A full selection. `slice(1)` with 25 added leaves out game 1 but still holds 24.
 */
const most = Array.from({ length: 24 }, (_, index) => index + 1);

// Games 1 and 2 began at the same time.
test.each([
  ["the first of a time", games(9), 1, games(9, 1)],
  ["the other one of that time", games(1, 9), 2, games(9, 2)],
  ["the picked one again, whose id came as text", games("1", 9), 1, games(9)],
  ["another one with 24 picked", games(...most.slice(1), 25), 1, games(...most.slice(1), 25)],
  ["a picked one of 24", games(...most.slice(1), 25), 2, games(...most.slice(2), 25)],
])("a tap on %s", (_, picked, sidx, left) => {
  expect(pick(picked, { sidx }, games(1, 2))).toEqual(left);
});
