/*
 * Pins the rules for completing a lesson, for asking for another lesson date and for the closing
 * card, with schedules written as short strings. Each letter becomes a lesson that starts on 7
 * March 2026 at 20:00 in UTC+9, so cases differ only in letters, index and clock.
 */
import { expect, test } from "vitest";

import { canComplete, greetingOf, lacksNextLesson, showsClosing } from "./rules";

/** One letter a lesson: open, accepted, done. */
const lessons = (states: string) =>
  [...states].map((state, id) => ({
    id,
    date: "2026-03-07T20:00:00+09:00",
    confirm: state !== "o",
    complete: state === "d",
  }));

// The start at 20:00 puts the limit at 07:00, where the difference is exactly -13 hours and is
// refused. At 07:01 it is 12 hours 59 minutes, which is cut to -12 and passes.
test.each([
  ["a", 0, "07:00", false],
  ["a", 0, "07:01", true],
  ["daa", 1, "23:00", true],
  ["daa", 2, "23:00", false],
  ["oa", 0, "23:00", false],
  ["oa", 1, "23:00", false],
  ["dd", 1, "23:00", false],
])("of %s, lesson %i can be completed at %s: %s", (states, index, time, can) => {
  expect(canComplete(lessons(states), index, new Date(`2026-03-07T${time}+09:00`))).toBe(can);
});

// With two of three dates set, "ao" lacks the next one because a date was accepted, while "oo"
// still waits for an answer.
test.each([
  ["", true, false],
  ["oo", false, false],
  ["ao", true, false],
  ["aoo", false, false],
  ["dao", false, true],
])("%j of three lessons: next missing %s, closing card %s", (states, lacks, closes) => {
  expect(lacksNextLesson(lessons(states), 3)).toBe(lacks);
  expect(showsClosing(lessons(states), 3)).toBe(closes);
});

test("an only lesson is greeted as the first", () => {
  expect(greetingOf(0, 1).line).toBe("첫 레슨을 시작했습니다");
  expect(greetingOf(1, 2).line).toBe("마지막 레슨입니다");
});
