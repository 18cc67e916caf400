/*
 * Checks the rules of the competition page at their edges: which stream messages count, when the
 * time windows open and close, and which handicaps are listed.
 */
import { expect, test } from "vitest";

import { handicapLines, isPreRegistOpen, readGroups, startsSoon } from "./rules";

/**
 * The written offset makes each time an exact instant, whatever the time zone of the machine.
 */
const at = (time: string) => `2025-05-10T${time}+09:00`;

// null and undefined must stay apart: the first hides the list, the second leaves the known one
// standing.
test.each([
  ['[{"id":1}]', [{ id: 1 }]],
  ["[]", []],
  ["null", null],
  ["", undefined],
  ['{"id":1}', undefined],
  ["[{", undefined],
])("the stream message %j", (data, groups) => {
  expect(readGroups(data)).toEqual(groups);
});

// Both ends are excluded: exactly 30 minutes ahead is not yet soon, and 0 no longer is.
test.each([
  ["09:30:00", false],
  ["09:30:01", true],
  ["09:59:59", true],
  ["10:00:00", false],
])("at %s a group of ten o'clock starts soon: %s", (time, isSoon) => {
  expect(startsSoon(at("10:00:00"), new Date(at(time)))).toBe(isSoon);
});

test.each([
  ["10:00:00", at("12:00:00"), false],
  ["10:00:01", at("12:00:00"), true],
  ["12:00:00", at("12:00:00"), false],
  ["11:00:00", null, false],
])("at %s pre-registration from ten until %s is open: %s", (time, preRegistEndAt, isOpen) => {
  const league = { preRegistStartAt: at("10:00:00"), preRegistEndAt };
  expect(isPreRegistOpen(league, new Date(at(time)))).toBe(isOpen);
});

test("handicaps without points are left out, and seniors' name their age", () => {
  const lines = handicapLines({
    female: { text: "여성", score: 0 },
    disabled: null,
    senior: { text: "시니어", score: 5, age: 65 },
    pro: { text: "프로", score: -5 },
  });
  // The label brings its own space before the score, so the two are joined without one.
  expect(lines.map(({ label, score }) => `${label}${score}`)).toEqual([
    "· 시니어 65세부터 최대 5",
    "· 프로 -5",
  ]);
});
