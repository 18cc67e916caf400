/*
 * Checks which main action each game state and viewer gets, and how tenths and start times read.
 * The Korean locale is imported for the weekday in the date.
 */
import dayjs from "dayjs";
import "dayjs/locale/ko";
import { expect, test } from "vitest";

import { mainAction } from "./mainAction";
import { formatStart, formatTenths } from "./texts";

/**
 * The three stages of a game: before the lanes are complete, during play and after the finish.
 */
const waiting = { isLaneComplete: false, isFinish: false };
const running = { isLaneComplete: true, isFinish: false };
const final = { isLaneComplete: true, isFinish: true };

test.each([
  [waiting, true, true, "deploy"],
  [waiting, false, true, undefined],
  [running, true, true, "choose"],
  [running, true, false, "record"],
  [running, false, true, "choose"],
  [running, false, false, undefined],
  [final, true, true, "correct"],
  [final, false, true, undefined],
])("%o, manager %s, own record %s: %s", (game, isManager, hasOwnRecord, action) => {
  expect(mainAction(game, { isManager, hasOwnRecord })).toBe(action);
});

// Halves move away from zero, so -3.25 gives -3.3, while -0.04 rounds to zero and loses its sign.
test.each([
  [0, "0.0"],
  [-3.25, "-3.3"],
  [1.15, "1.2"],
  [-0.04, "0.0"],
  [12, "12.0"],
])("an improvement of %d reads %s", (value, text) => {
  expect(formatTenths(value)).toBe(text);
});

test.each(["19:30", "19:30:00"])("a game at %s shows its weekday and time", (gameTime) => {
  // The locale is global to dayjs and must be set before the date is formatted.
  dayjs.locale("ko");
  expect(formatStart({ gameDate: "2024-05-01", gameTime })).toBe("2024. 05. 01(수) 19시30분");
});
