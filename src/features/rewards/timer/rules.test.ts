/*
 * Checks the stopwatch rules as pure functions, with no real clock or rendering. `play` folds a
 * table of moves through `advance`, and the last two tables check the watch it returns, directly
 * or through `evaluateResultWith`. The moves run in the order of the object's keys, so each row
 * must list them in time order.
 */
import { expect, test } from "vitest";

import { advance, evaluateResultWith, formatTime, idle, type Move } from "./rules";

// Half a hundredth rounds up, as 7775 ms is 777.5 and shows 07.78, and anything past a minute
// stays at 60.00.
test.each([
  [0, "00.00"],
  [7774, "07.77"],
  [7775, "07.78"],
  [9995, "10.00"],
  [59_994, "59.99"],
  [75_000, "60.00"],
])("%i ms read %s", (ms, text) => {
  expect(formatTime(ms)).toBe(text);
});

type Moves = Partial<Record<Move, number>>;

/** Starts a try, and makes each move so many milliseconds later. */
const play = (moves: Moves, target = 7.77) =>
  (Object.entries(moves) as [Move, number][]).reduce(
    (watch, [move, after]) => advance(watch, move, 5000 + after, target),
    advance(idle, "start", 5000, target),
  );

// With a target of 7.77 s the limit is 7770 + 1000 = 8770 ms. A late tick at 8783 is therefore cut
// back to 8770, and a finger held on the button doesn't prevent the timeout.
test.each<[Moves, string, number]>([
  [{ tick: 8769 }, "running", 8769],
  [{ tick: 8783 }, "timedOut", 8770],
  [{ tick: 7760, touch: 7771, release: 7900 }, "stopped", 7771],
  [{ touch: 7771, tick: 7800 }, "held", 7771],
  [{ touch: 7771, tick: 8770, release: 9000 }, "timedOut", 8770],
  [{ release: 3000, tick: 9000, touch: 9100, start: 9200 }, "stopped", 3000],
  [{ start: 2000, tick: 2500 }, "running", 2500],
  [{ release: 3000, reset: 4000, start: 6000, tick: 6016 }, "running", 16],
  [{ tick: -900 }, "running", 0],
])("%j leaves the stopwatch %s at %i ms", (moves, phase, time) => {
  expect(play(moves)).toMatchObject({ phase, time });
});

// Hits compare whole hundredths: 7765 to 7774 ms all round to 777. The 4.35 row guards the
// rounding of the target, because 4.35 * 100 is slightly below 435 in floating point.
test.each([
  [7.77, 7764, 1, "miss"],
  [7.77, 7765, 1, "freeHit"],
  [7.77, 7774, 2, "hit"],
  [7.77, 7775, 4, "miss"],
  [7.77, 7770, 5, "hit"],
  [7.77, 7000, 5, "lastTry"],
  [7.77, 9000, 4, "timeOut"],
  [7.77, 9000, 5, "lastTry"],
  [4.35, 4350, 3, "hit"],
])("for %f s, %i ms on try %i are a %s", (answerTime, release, todayDrawCount, verdict) => {
  const watch = play({ release }, answerTime);
  expect(evaluateResultWith({ answerTime, todayDrawCount }, watch)).toBe(verdict);
});
