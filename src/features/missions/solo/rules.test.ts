/*
 * Checks the entry rules with tables of cases: the handicap in the figures, the centre label,
 * which games a tap chooses, why no entry is possible, and the decimals of an average.
 */
import { expect, test } from "vitest";

import { centerLabel, getAverage, runAt, shortageOf, shownValues } from "./rules";

// The handicap counts once in the average and three times in the total: 194.333 + 12 reads 206.3,
// and 583 + 36 is 619.
test.each([
  ["190,205,188", 12, 583, 194.333, { games: [202, 217, 200], average: "206.3", total: 619 }],
  ["150,160,170", 0, 480, 160, { games: [150, 160, 170], average: "160.0", total: 480 }],
  ["200,200,200", -5, 600, 200, { games: [195, 195, 195], average: "195.0", total: 585 }],
])("%s with a handicap of %i", (scores, handicap, sum, average, shown) => {
  expect(shownValues({ scores, handicap, sum, average })).toEqual(shown);
});

test.each([
  ["잠실,분당,수원", "1,2,3", "잠실 외 2개"],
  ["잠실", "1", "잠실"],
  ["잠실", null, ""],
])("the centres %s with the ids %s read %j", (centers, centerIds, label) => {
  expect(centerLabel({ centers, centerIds })).toBe(label);
});

/** A small letter is an entered game. */
const games = (names: string) =>
  Array.from(names, (name) => ({ name, isRecorded: Number(name === name.toLowerCase()) }));

// Each list holds the expected choice for a tap on every position in turn. In ABCDE the last three
// taps all give CDE, as a run cannot start later.
test.each([
  ["ABCDE", ["ABC", "BCD", "CDE", "CDE", "CDE"]],
  ["ABcDE", [undefined, undefined, undefined, undefined, undefined]],
  ["aBCD", [undefined, "BCD", "BCD", "BCD"]],
  ["AB", ["AB", "AB"]],
])("taps on the games %s choose %j", (names, runs) => {
  const chosen = (index: number) => runAt(games(names), index)?.map(({ name }) => name);
  expect(runs.map((_, index) => chosen(index)?.join(""))).toEqual(runs);
});

test.each([
  ["", undefined],
  ["abc", undefined],
  ["AB", "tooFew"],
  ["ABcdeF", "notAdjacent"],
  ["AbCDE", undefined],
])("the games %j lack: %s", (names, shortage) => {
  expect(shortageOf(games(names))).toBe(shortage);
});

// 573 / 3 is exactly 191 and gets two decimals; 571 / 3 gets one.
test.each([
  [[190, 191, 192], "191.00"],
  [[190, 190, 191], "190.3"],
  [[190, 191, 191], "190.7"],
])("the average of %j reads %s", (scores, text) => {
  expect(getAverage(scores.map((score) => ({ score })))).toBe(text);
});
