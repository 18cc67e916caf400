import { expect, test } from "vitest";

import { asSent, changeCell, rowsToSave, type Scores, storedScores, toggledMark } from "./scores";

const [first, second, third] = [{ clubmb_idx: "1" }, { clubmb_idx: "2" }, { clubmb_idx: "3" }];
const stored = storedScores([first, second], 2, [
  { clubmb_idx: 1, game1_input_score: 180, game1_is_allcover: "T", game2_input_score: "300" },
  { clubmb_idx: 3, game1_input_score: 150 },
]);

test("every game is sent, be it stored, typed or cleared, but none that was and is empty", () => {
  const typed = changeCell(stored, "2", 1, { score: "301", perfect: true });
  expect(rowsToSave([first, second], changeCell(typed, "1", 1, { score: "" }))).toEqual([
    {
      ...first,
      ...{ game1_input_score: 180, game1_is_allcover: "T", game1_is_perfect: "F" },
      ...{ game2_input_score: null, game2_is_allcover: "F", game2_is_perfect: "F" },
    },
    {
      ...second,
      ...{ game2_input_score: "301", game2_is_allcover: "F", game2_is_perfect: "T" },
    },
  ]);
});

test("what was typed and taken back is no change, unless the server may hold it", () => {
  const type = (scores: Scores, score: string | null) => changeCell(scores, "2", 0, { score });
  const now = [{ clubmb_idx: 2, game1_input_score: 201 }];
  const scoreAfter = (scores: Scores) => storedScores([second], 1, now, scores)["2"]?.[0]?.score;
  expect(scoreAfter(type(type(stored, "180"), null))).toBe(201);
  expect(scoreAfter(type(asSent(type(stored, "180")), null))).toBe(null);
});

test("entries follow their bowler to another seat, and all else is what the server has by now", () => {
  const entered = changeCell(changeCell(stored, "1", 0, { score: "" }), "1", 1, { perfect: true });
  const rows = [
    { clubmb_idx: 1, game1_input_score: 181, game2_input_score: 299 },
    { clubmb_idx: 3, game1_input_score: 150 },
  ];
  expect(storedScores([third, first], 2, rows, entered)).toMatchObject({
    1: [
      { score: "", allCover: false },
      { score: 299, perfect: true },
    ],
    3: [{ score: 150 }, { score: null }],
  });
});

test.each([
  [{}, "allCover", { allCover: true, perfect: false }],
  [{ allCover: true }, "perfect", { allCover: false, perfect: true }],
  [{ allCover: true, perfect: true }, "allCover", { allCover: false, perfect: false }],
] as const)("on %o a tap for %s leaves %o", (marks, tapped, left) => {
  expect(toggledMark({ score: 200, ...marks }, tapped)).toEqual(left);
});
