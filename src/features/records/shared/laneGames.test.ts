/*
 * Checks what lane games add up to and how their frames read. The cases build games with `game`,
 * which lays marks and totals out in the numbered fields that `getFinalScore` and `parseLpsData`
 * look up. Its counts are the same for each game unless a case overrides them through `more`, so
 * the expected percentages follow from them.
 */
import { expect, test } from "vitest";

import type { LpsRecordGame } from "../types";
import { getFinalScore, parseLpsData } from "./laneGames";

/** A game by its marks and running scores, one of each for a frame. */
function game(marks: (string | null)[], totals: number[], more = {}): LpsRecordGame {
  const frames = totals.flatMap((total, index) => [
    [`frame${index + 1}_data`, marks[index]],
    [`frame${index + 1}_score`, String(total)],
  ]);
  const counts = {
    spare_chance_cnt: "7",
    spare_cnt: "3",
    first_ball_cnt: "11",
    strike_cnt: "4",
    open_frame_cnt: "4",
    strike_repeat_cnt: "3",
  };
  const place = { sidx: "1", indate: "", game_date: "", intime: "", lane: "7", mode: "OPEN" };
  return { ...place, ...counts, ...Object.fromEntries(frames), ...more };
}

const strikes = Array.from({ length: 10 }, (_, index) => (index === 9 ? "XXX" : "X"));
/**
 * Ten totals that go up by one and end at `last`: `rising(300)` runs from 291 to 300, so frame 8
 * stands at 298.
 */
const rising = (last: number) => Array.from({ length: 10 }, (_, index) => last - 9 + index);

test.each([
  ["all frames", strikes, "300"],
  ["the last two unreadable", [...strikes.slice(0, 8), "ER", null], "298"],
  ["none readable", strikes.map(() => "ER"), "0"],
])("the final score with %s", (_, marks, score) => {
  expect(getFinalScore(game(marks, rising(300)))).toBe(score);
});

test("several games come to one average, one spread and the shares of all balls", () => {
  const games = [190, 201, 180].map((score) => game(strikes, rising(score)));
  // The third game alone has a run of 5. The expected 5 shows that the longest run is taken, where
  // a sum would give 11.
  const { consolidated } = parseLpsData([
    ...games.slice(0, 2),
    ...games.slice(2).map((last) => ({ ...last, strike_repeat_cnt: "5" })),
  ]);
  // 571 / 3 is 190.33. The shares come from summed counts: 9 of 21 spare chances, 12 strikes in 33
  // first balls, 12 open frames against the same 21 chances.
  expect(consolidated).toMatchObject({
    aver: "190.3",
    sum: 571,
    highScore: 201,
    lowScore: 180,
    spare_percent: 43,
    strike_percent: 36,
    open_percent: 57,
    strike_repeat_cnt: 5,
  });
});

test("a perfect game missed no spare and left no frame open", () => {
  // Twelve strikes against the 11 first balls of `game` would pass 100 percent, but `percent`
  // stops there.
  const perfect = { spare_chance_cnt: "0", spare_cnt: "0", open_frame_cnt: "0", strike_cnt: "12" };
  const { consolidated } = parseLpsData([game(strikes, rising(300), perfect)]);
  expect(consolidated).toMatchObject({ spare_percent: 100, strike_percent: 100, open_percent: 0 });
});

test("frames show their marks; an unreadable one shows that, an empty one its score", () => {
  const marks = ["9/", "ER", null, "", "8-", "X", "X", "X", "X", " X9/ "];
  const [{ frames } = { frames: [] }] = parseLpsData([game(marks, rising(200))]).records;
  expect(frames.slice(0, 5)).toEqual([
    { marks: ["9", "/"], total: "191" },
    { marks: [], total: "ER" },
    { marks: [], total: "ER" },
    { marks: [], total: "194" },
    { marks: ["8", "-"], total: "195" },
  ]);
  expect(frames[9]?.marks).toEqual(["X", "9", "/"]);
});
