/*
 * Checks which games of a record are listed, and which handicap is shown.
 */
import { expect, test } from "vitest";

import type { ScoreRecord } from "../types";
import { shownHandicap, playedGames } from "./score";

/**
 * The cast lets a case name just the fields it needs; games left out read as undefined and are
 * skipped like "0" and "".
 */
const record = (fields: Partial<ScoreRecord>) => fields as ScoreRecord;

test("a record lists the games that have a score, each with at most one mark", () => {
  const games = playedGames(
    record({
      game1_score: "187",
      game2_score: "0",
      game3_score: "",
      game4_score: "300",
      game4_is_allcover: "T",
      game4_is_perfect: "T",
      game10_score: "300",
      game10_is_perfect: "T",
    }),
  );
  // Game 4 has both flags and gets "A", since all-cover is looked at first.
  expect(games).toEqual([
    { number: 1, score: 187 },
    { number: 4, score: 300, mark: "A" },
    { number: 10, score: 300, mark: "P" },
  ]);
});

test.each([
  ["0", "-5", "-5"],
  ["3", "8", "+3"],
  ["", "", ""],
  ["0", "0", ""],
])("handicaps of %j and %j read %j", (iMhandi, club_handi, text) => {
  expect(shownHandicap(record({ iMhandi, club_handi }))).toBe(text);
});
