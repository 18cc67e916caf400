/*
 * Checks how raw lane strings become a game's last three frames and totals, and how a tap changes
 * the picked games when games share a start time.
 */
import { expect, test } from "vitest";

import { pick, readGame } from "./laneGames";

const found = {
  sidx: 1,
  bname: "김하늘",
  indate: "2025-06-18",
  intime: "19:30",
  lane: 7,
  mode: "OPEN",
  score: 190,
};

// The second row has four frames and four totals; the leading X and its 20 must drop out.
test.each([
  ["9-  X  9-", "9 28 37", [["9", "-"], ["X"], ["9", "-"]], ["9", "28", "37"]],
  ["X  9/  ER  9- ", "20 39 39 48", [["9", "/"], ["ER"], ["9", "-"]], ["39", "39", "48"]],
])("the last three frames of %j", (v_data, s_data, frames, scores) => {
  expect(readGame({ ...found, v_data, s_data })).toMatchObject({ frames, scores });
});

const game = (sidx: number | string) => ({ sidx });
const many = Array.from({ length: 24 }, (_, index) => game(index + 1));

test.each([
  ["the first of a time", [game(9)], game(1), [game(9), game(1)]],
  ["another one of that time", [game(1), game(9)], game(2), [game(9), game(2)]],
  ["the picked one again, whose id came as text", [game("1"), game(9)], game(1), [game(9)]],
  ["one too many", many.slice(), game(99), many],
  ["one of 24", many.slice(), game(1), many.slice(1)],
])("a tap on %s", (_, picked, tapped, left) => {
  // Game 99 shares its group with game 1, which is already picked, yet the full list of 24 must
  // stay unchanged.
  const group = tapped.sidx === 99 ? [game(1), tapped] : [game(1), game(2)];
  // Tapping game 1 with all 24 picked takes out games 1 and 2, its whole group, so 3 to 24 remain.
  const expected = tapped.sidx === 1 && picked.length === 24 ? many.slice(2) : left;
  expect(pick(picked, tapped, group)).toEqual(expected);
});
