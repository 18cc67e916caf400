import { expect, test } from "vitest";

import { changeCell, rowsToSave, storedScores, toggledMark } from "./scores";

const [first, second, third] = [{ clubmb_idx: "1" }, { clubmb_idx: "2" }, { clubmb_idx: "3" }];
const stored = storedScores([first, second], 2, [
  { clubmb_idx: 1, game1_input_score: 180, game1_is_allcover: "T", game2_input_score: "300" },
  { clubmb_idx: 3, game1_input_score: 150 },
]);

test("every cell is sent: stored, typed, cleared or untouched", () => {
  const typed = changeCell(stored, "2", 1, { score: "301", perfect: true });
  expect(rowsToSave([first, second], changeCell(typed, "1", 1, { score: "" }))).toEqual([
    {
      ...first,
      ...{ game1_input_score: 180, game1_is_allcover: "T", game1_is_perfect: "F" },
      ...{ game2_input_score: null, game2_is_allcover: "F", game2_is_perfect: "F" },
    },
    {
      ...second,
      ...{ game1_input_score: null, game1_is_allcover: "F", game1_is_perfect: "F" },
      ...{ game2_input_score: "301", game2_is_allcover: "F", game2_is_perfect: "T" },
    },
  ]);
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
