/*
 * Checks in two tables which answer wins when several conditions hold at once, both for the chip
 * of a game and for the refusal to open one.
 */
import { expect, test } from "vitest";

import { gameStatus, refusalToOpen } from "./rules";

// Finished beats recorded, and recorded beats the user's choice. The third and fourth rows differ
// only in membership, which decides whether the choice shows.
test.each([
  ["T", "T", "T", false, "종료"],
  ["F", "T", "T", false, "기록"],
  ["F", "F", "T", false, undefined],
  ["F", "F", "T", true, "참석"],
  ["F", "F", "W", true, "참불"],
  ["F", "F", "F", true, "불참"],
  ["F", "F", null, true, undefined],
] as const)(
  "finished %s, recorded %s, choice %s, member %s: %s",
  (isFinish, isRecorded, isApply, isMember, chip) => {
    expect(gameStatus({ isFinish, isRecorded, isApply }, isMember)).toBe(chip);
  },
);

// Level 5 gets the applicant's message with either flag, so the level has to be checked before
// membership.
test.each([
  [0, false, "클럽 가입 후 이용하세요."],
  [5, false, "가입승인 후 이용할 수 있습니다."],
  [5, true, "가입승인 후 이용할 수 있습니다."],
  [10, true, undefined],
])("opening a game at level %i, counted as member %s: %s", (levelCode, isMyClub, refusal) => {
  // Only the level and the member flag vary; the other fields complete the type.
  const my = {
    levelCode,
    isMyClub,
    isManager: false,
    isMaster: false,
    clubNickName: "",
    memberName: "",
  };
  expect(refusalToOpen({ my })).toBe(refusal);
});
