/*
 * Exercises the row rules without rendering or a server. Rows are built with `emptyRow` and
 * `changeRow`, as the form builds them, and then judged by `getValid`, so most cases cover several
 * functions in combination.
 */
import { expect, test } from "vitest";

import { changeRow, emptyRow, getValid, matchName, validateRow, withOutcome } from "./rules";

// Each name is searched by itself: 늘Pin would span the end of one and the start of the other, so
// it finds nothing.
test.each([
  ["", true],
  ["하늘", true],
  ["king", true],
  ["늘Pin", false],
])("the keyword %j finds 김하늘, called PinKing: %s", (keyword, isFound) => {
  const clubMember = { memberName: "김하늘", clubNickName: "PinKing", levelCode: 20 };
  expect(matchName({ clubMember }, keyword)).toBe(isFound);
});

// The birth date may be left out, but one of seven digits is refused. A name of spaces counts as
// missing.
test.each([
  [{ name: "박가람", birth: "" }, true],
  [{ name: "박가람", birth: "19900101" }, true],
  [{ name: "박가람", birth: "1990010" }, false],
  [{ name: " ", birth: "" }, false],
])("%j can be saved: %s, and any change frees the button", (person, isValid) => {
  const row = validateRow(changeRow(emptyRow(1), person));
  expect(getValid([row])).toBe(isValid);
  // `isPro` has nothing to do with either message, yet changing it clears both.
  expect(getValid([changeRow(row, { isPro: true })])).toBe(true);
});

// The outcome is for 바 while the row reads 바보, so it is ignored both when it brings a message and
// when it would clear one.
test("a late outcome neither locks a good row nor frees a refused one", () => {
  const row = changeRow(emptyRow(1), { name: "바보" });
  const earlier = { memberName: "바", birth: "" };
  expect(getValid([withOutcome(row, earlier, "짧습니다.")])).toBe(true);
  expect(getValid([withOutcome(withOutcome(row, row, "안 됩니다."), earlier, "")])).toBe(false);
});
