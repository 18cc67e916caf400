/*
 * Checks the typed side of the form: when it may be saved, what a save sends, and how a stored
 * record is read back.
 */
import { expect, test } from "vitest";

import { fieldsOf, hasTypedGames, newPractice, typedPractice } from "./form";
import type { PracticeRecord } from "./types";

const typed = (...score: (string | undefined)[]) => ({
  ...newPractice(),
  record: { score, allCover: [], perfect: [] },
});

// ["", "150", "160"] fails for its empty first game; ["0"] has a first game but no score above 0.
test.each([
  [["0", "150"], true],
  [["", "150", "160"], false],
  [["0"], false],
  [["188"], true],
])("games %j can be saved: %s", (scores, isReady) => {
  expect(hasTypedGames(typed(...scores).record)).toBe(isReady);
});

// Slot 4 is the last one defined, so games 1 to 4 are sent and the gap at 3 becomes "" and "F".
// Only 187 and 200 count as played, hence 2.
test("a save carries every game up to the last one touched", () => {
  const fields = typed("187", "0", undefined, "200", undefined);
  const practice = typedPractice(fields);
  expect(practice).toMatchObject({ game_count: 2, game2_score: "0", game3_score: "", is_lps: "F" });
  expect(practice).toMatchObject({ game3_is_allcover: "F", game4_score: "200" });
  expect(practice).not.toHaveProperty("game5_score");
});

const stored: PracticeRecord = {
  pgr_seq: "7",
  game_date: "2025-06-18",
  center_idx: "",
  center_name: "",
  game_count: 1,
  memo: "",
  bname: "",
  intime: null,
  endtime: null,
  lpsData: [],
  game1_score: "0",
  game2_score: "150",
  game2_is_perfect: "T",
};

// A stored "0" comes back as an empty field, and missing games are filled up to 24 slots.
test("a stored record comes back into the form", () => {
  const { record, memo, center_idx } = fieldsOf(stored);
  expect([memo, center_idx]).toEqual(["", undefined]);
  expect(record.score.slice(0, 3)).toEqual(["", "150", ""]);
  expect(record.perfect.slice(0, 3)).toEqual(["F", "T", "F"]);
  expect(record.score).toHaveLength(24);
});
