import { expect, test } from "vitest";

import { averageError, nameError } from "./guestRows";

test.each([
  ["  ", "닉네임을 입력해주세요."],
  ["가", "닉네임값이 2글자보다 작습니다."],
  ["가나", undefined],
  ["가나다라마바", undefined],
  ["가나다라마바사", "닉네임값이 6글자보다 많습니다."],
])("a guest's nickname %j: %s", (name, error) => expect(nameError(name)).toBe(error));

test.each([
  ["", undefined],
  ["300", undefined],
  ["300.5", "에버값이 300보다 많습니다."],
  ["-1", "에버값이 0보다 작습니다."],
])("a guest's average %j: %s", (average, error) => expect(averageError(average)).toBe(error));
