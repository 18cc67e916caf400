/*
 * Pins the two seller texts at the values where their wording changes: zero months against one, no
 * club against a club, and nine members against ten.
 */
import { expect, test } from "vitest";

import { clubText, monthsText } from "./standing";

test.each([
  [0, 0, "1개월 미만", "개인볼러로 활동중입니다."],
  [1, 1, "1개월 이상", "10인 미만인 클럽에서 활동중입니다."],
  [14, 9, "14개월 이상", "10인 미만인 클럽에서 활동중입니다."],
  [14, 10, "14개월 이상", "10인 이상인 클럽에서 활동중입니다."],
])("a seller of %i months in a club of %i", (fromMonths, clubMemberCount, months, club) => {
  const benefit = { fromMonths, clubMemberCount };
  expect([monthsText(benefit), clubText(benefit).join("")]).toEqual([months, club]);
});
