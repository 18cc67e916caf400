/*
 * Pins the wording and the new mark of a notification's age against a fixed noon.
 */
import "dayjs/locale/ko";

import dayjs from "dayjs";
import { expect, it } from "vitest";

import { ageOf } from "./age";

dayjs.locale("ko");

// From 00:01 to noon is 11 whole hours, so the second row is still new though its text rounds to
// 12.
it.each([
  ["2025-03-05T11:55:00+09:00", "5분 전", true],
  ["2025-03-05T00:01:00+09:00", "12시간 전", true],
  ["2025-03-05T00:00:00+09:00", "12시간 전", false],
  ["2025-03-02T12:00:00+09:00", "3일 전", false],
])("at noon, %s reads %s", (createdAt, text, isNew) => {
  expect(ageOf(createdAt, new Date("2025-03-05T12:00:00+09:00"))).toEqual({ text, isNew });
});
