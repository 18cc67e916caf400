/*
 * Checks the pure helpers behind linking lane games to a record: the time window of a search, the
 * dropping of repeated results, the order of sending and the reading of a summary.
 */
import { expect, test } from "vitest";

import { byStart, getGameTime, readFoundGames } from "./link";
import { readSummary } from "./summary";

// 19:00 is minute 1140: 15 less is 18:45, and 300 more is 1440, which wraps to 00:00. For 00:10
// the start wraps back to 23:55.
test.each([
  ["19:00", { intime: "18:45", endtime: "00:00" }],
  ["21:00", { intime: "20:45", endtime: "02:00" }],
  ["00:10", { intime: "23:55", endtime: "05:10" }],
  ["00:00", {}],
  [null, {}],
])("a game at %s is looked for in %j", (time, window) => {
  expect(getGameTime(time)).toEqual(window);
});

const game = {
  sidx: 1,
  bname: "하늘",
  indate: "2025-03-01 00:00:00",
  intime: "19:40",
  lane: "07",
  mode: "OPEN",
  v_data: "X  X  X  X  X  X  X  9/  8-  X9-",
  s_data: "30 60 90 120 150 179 199 217 225 244",
  score: 244,
};

// The ids 1 and "1" count as the same game, so the copy under another name is dropped.
test("a found game comes once, with its date and its last three frames", () => {
  expect(readFoundGames([game, { ...game, sidx: "1", bname: "다른 이름" }])).toEqual([
    {
      ...game,
      game_date: game.indate,
      frames: [
        ["9", "/"],
        ["8", "-"],
        ["X", "9", "-"],
      ],
      scores: ["217", "225", "244"],
    },
  ]);
});

test("games are sent by day and start", () => {
  const games = [
    { indate: "2025-03-02", intime: "00:10" },
    game,
    { indate: "2025-03-01 23:00:00", intime: "18:50" },
  ];
  // The first ten characters of indate are compared before intime, so the 23:00:00 has no effect.
  expect(byStart(games).map(({ intime }) => intime)).toEqual(["18:50", "19:40", "00:10"]);
});

test("a summary with missing frames still has ten cells, and the score 0", () => {
  const { average, games } = readSummary({
    games: [{ ...game, frames: ["9/", "ER"], scores: [10] }],
  });
  expect(average).toBe("0.0");
  expect(games[0]?.finalScore).toBe("0");
  expect(games[0]?.frames).toEqual([
    { marks: ["9", "/"], total: "10" },
    ...Array.from({ length: 9 }, () => ({ marks: [], total: "" })),
  ]);
});
