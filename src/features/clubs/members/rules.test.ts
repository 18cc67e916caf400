/*
 * Pins down, as tables of cases, how a member's figures are worded, who may open which editor, and
 * which names and birth dates are refused.
 */
import { expect, test } from "vitest";

import { editorFor } from "../admin/members/rights";
import { averageText, handicapText } from "../shared/memberFigures";
import { birthError, nameError } from "../shared/person";

// The member's own handicap wins over the club's, but 0 counts as none: 0 over 7 shows "+7". When
// neither has a value the text is empty.
test.each([
  [12, 5, "+12"],
  [-5, 12, "-5"],
  [0, 7, "+7"],
  [null, -3, "-3"],
  [undefined, 0, ""],
])("an own handicap of %s over the club's %s shows %j", (memberHandicap, total, text) => {
  expect(handicapText({ memberHandicap, handicap: { score: { total } } })).toBe(text);
});

// As with the handicap, an own 0 gives way to the club's average.
test.each([
  [201.5, 180, "201.5"],
  [0, 180, "180.0"],
  [null, null, ""],
])("an own average of %s over the club's %s shows %j", (memberAverage, clubMemberAverage, text) => {
  const handicap = { score: { total: 0 } };
  expect(averageText({ memberAverage, clubMemberAverage, handicap })).toBe(text);
});

// The editor opens only for somebody of a lower level: 95 gets none for 95 or 99, and 99 none for
// another 99.
test.each([
  [95, 1, "unregistered"],
  [95, 20, "registered"],
  [95, 95, undefined],
  [95, 99, undefined],
  [99, 95, "registered"],
  [99, 99, undefined],
])("level %i tapping level %i opens %s", (own, levelCode, editor) => {
  expect(editorFor({ levelCode }, { levelCode: own, isMaster: own === 99 })).toBe(editor);
});

// Two to six characters pass, both ends included. Two blanks are long enough, yet count as no
// name.
test.each([
  ["  ", "이름을 입력해주세요."],
  ["김", "이름값이 2글자보다 적습니다."],
  ["김밥", undefined],
  ["가나다라마바", undefined],
  ["가나다라마바사", "이름값이 6글자보다 많습니다."],
])("the name %j gets %s", (name, message) => {
  expect(nameError(name, "이름값")).toBe(message);
});

test("a birth date is empty or has eight characters", () => {
  expect(["", "1990010", "19900101"].map(birthError)).toEqual([
    undefined,
    "생년월일 8자리",
    undefined,
  ]);
});
