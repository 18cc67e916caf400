/*
 * Checks quizAction row by row: before the quiz, after it with and without a product page, and
 * during it unsolved and solved.
 */
import { expect, test } from "vitest";

import { quizAction } from "./action";

const page = "https://shop.example/ball";

test.each([
  ["yet", "F", page, "곧 퀴즈에 참여하실 수 있어요~", undefined],
  ["close", "T", page, "제품페이지로 이동하기~", "productPage"],
  ["close", "F", null, "퀴즈가 종료되었어요~", undefined],
  ["today", "F", page, "정답입력하기", "answer"],
  ["open", "Y", page, "참가를 완료했어요!", undefined],
] as const)("%s, solved %s, with page %s", (progress, isResolved, landingPageUrl, text, press) => {
  // toEqual treats an undefined press like a missing one.
  expect(quizAction(progress, { isResolved, landingPageUrl })).toEqual({ text, press });
});
