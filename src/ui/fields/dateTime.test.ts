/*
 * Checks how a picker's text becomes a moment and how turning one wheel keeps the date real.
 */
import { describe, expect, test } from "vitest";

import { readDateTime, turn } from "./dateTime";

/**
 * Months count from 0, so this is 3 May. The odd 27 seconds show that a bare time resets them to
 * 0.
 */
const present = new Date(2024, 4, 3, 9, 41, 27);

describe("readDateTime", () => {
  test.each([
    ["", present],
    [null, present],
    ["아무 글", present],
    ["19:30", new Date(2024, 4, 3, 19, 30)],
    ["2001-03-01", new Date(2001, 2, 1)],
    ["2024-02-01T12:00:00.000Z", new Date(Date.UTC(2024, 1, 1, 12))],
  ])("%j", (value, date) => {
    expect(readDateTime(value, present)).toEqual(date);
  });
});

describe("turn", () => {
  // 31 January turned to month 2 must stop at 29 February, not spill into March.
  test.each([
    ["month", 2, new Date(2024, 0, 31), new Date(2024, 1, 29)],
    ["year", 2023, new Date(2024, 1, 29), new Date(2023, 1, 28)],
    ["day", 5, new Date(2024, 1, 29), new Date(2024, 1, 5)],
    ["hour", 0, new Date(2024, 1, 29, 23, 59), new Date(2024, 1, 29, 0, 59)],
  ] as const)("%s to %i", (part, to, from, expected) => {
    expect(turn(from, part, to)).toEqual(expected);
  });
});
