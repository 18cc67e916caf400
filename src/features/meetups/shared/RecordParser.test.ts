/*
 * Checks `RecordParser` on plain rows: which field a handicap or average falls back to, when two
 * scores differ, and what stands for a missing figure.
 */
import { expect, test } from "vitest";

import { RecordParser as parser } from "./RecordParser";

test.each([
  [{ member_handi: 5, club_member_handi: 7 }, "+5"],
  [{ member_handi: "2.5" }, "+2.5"],
  [{ member_handi: -3 }, "-3"],
  [{ member_handi: 0, club_member_handi: 7 }, "+7"],
  [{ member_handi: "0", club_member_handi: -2 }, "-2"],
  [{ member_handi: "-", club_member_handi: null }, ""],
  [undefined, ""],
])("the handicap of %j is %j", (row, shown) => expect(parser.handi(row)).toBe(shown));

// A club average that is present but null counts as 0 and hides `aver` 190, while a row without
// that field gets 190. A summary wins over the row even when its own average is null. NaN can be
// expected because `toBe` compares with Object.is.
test.each([
  [{ member_aver: "185.5", club_member_avr: 170 }, undefined, 185.5],
  [{ member_aver: "0", club_member_avr: null, aver: 190 }, undefined, 0],
  [{ member_aver: 0, aver: "190" }, undefined, 190],
  [{}, undefined, NaN],
  [{ member_aver: 180 }, { stand_avr: null }, "-"],
  [{ member_aver: 180 }, { stand_avr: 171 }, 171],
])("the base average of %j with summary %j is %j", (row, summary, shown) =>
  expect(parser.standAver(row, summary)).toBe(shown),
);

test.each([
  [180, "180", false],
  [180, 190, true],
  [null, undefined, false],
  [180, undefined, true],
])("scores %j and %j differ: %j", (score, withHandicap, differs) => {
  // Undefined becomes null here, so the third case has both scores missing and the fourth just
  // one.
  const row = { game2_org_score: score, game2_handicap_score: withHandicap ?? null };
  expect(parser.different(row, 2)).toBe(differs);
});

test("a score is capped above only", () => {
  expect([305, 300, -12, NaN].map(parser.clamp)).toEqual([300, 300, -12, NaN]);
});

test("a row's figures, and what stands for missing ones", () => {
  const figures = (row: Parameters<typeof parser.sum>[0]) =>
    [parser.sum, parser.aver, parser.oneGame, parser.ocha, parser.highRow].map((read) => read(row));
  // `highRow` is 245 - 180 = 65. An `ocha` of 0 is kept, whereas an `avr` of 0 turns into "-".
  const row = { sum: "1,234", avr: 0, one_game: "245", row: 180, ocha: 0 };
  expect(figures(row)).toEqual(["1234", "-", "245", 0, 65]);
  expect(figures(undefined)).toEqual(["-", "-", "-", "-", 0]);
});
