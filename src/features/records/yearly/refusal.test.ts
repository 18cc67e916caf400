/*
 * Checks how a server message and the ownership of a diary become a refusal, and that another
 * member's diary yields the general text even for a low-attendance message.
 */
import { expect, test } from "vitest";

import { readRefusal } from "./refusal";

test.each([
  ["WRONG_PERIOD", true, { kind: "notPublished" }],
  ["LOW_ATTENDANCE_0", true, { kind: "lowAttendance", attendance: 0 }],
  ["LOW_ATTENDANCE_12", true, { kind: "lowAttendance", attendance: 12 }],
  ["점검 중", true, { kind: "denied", message: "점검 중" }],
  ["LOW_ATTENDANCE_2", false, { kind: "denied", message: "기록이 공개되지 않았습니다." }],
])("%s, own diary: %s", (message, isOwn, refusal) => {
  expect(readRefusal(message, isOwn)).toEqual(refusal);
});
