/*
 * Checks how the guests modal judges its input, and which members it may take for guests of its
 * own after a registration got no answer.
 */
import { expect, test } from "vitest";

import { adoptGuests, averageError, nameError, newRow } from "./guestRows";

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

// A level decides wherever there is one, as text or number: "10" beats the guest name, which
// counts only without a level.
test.each([
  [{ level_code: "2" }, true],
  [{ level_code: 2 }, true],
  [{ member_name: "게스트" }, true],
  [{ level_code: "10", member_name: "게스트" }, false],
  [{ member_name: "김가람" }, false],
])("a registration without an answer may have created %j: %s", (bowler, isAdopted) => {
  const member = { clubmb_idx: "1", club_nick_name: "가람", ...bowler };
  // The trailing space shows that names are trimmed before they are compared.
  const sent = [{ ...newRow(), sentName: "가람 " }];
  expect(adoptGuests(sent, [member])).toEqual(
    isAdopted ? [{ ...sent[0], member, isUnreported: true }] : sent,
  );
});
