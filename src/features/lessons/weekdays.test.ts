/*
 * Pins how weeks are read into Korean day names and written back for the server.
 */
import { expect, test } from "vitest";

import { getWeekDaysString, writeWeek } from "./weekdays";

// HOLIDAY is dropped before counting, so the one day left takes the long form.
test.each([
  ["MONDAY", "월요일"],
  ["monday,Wednesday,FRIDAY", "월수금"],
  ["SUNDAY,MONDAY", "일월"],
  ["HOLIDAY,SUNDAY", "일요일"],
  ["", ""],
  [null, ""],
])("the week %s reads %s", (week, text) => expect(getWeekDaysString(week)).toBe(text));

test("chosen days are sent from Sunday on", () =>
  expect(writeWeek([5, 1, 0])).toBe("SUNDAY,MONDAY,FRIDAY"));
