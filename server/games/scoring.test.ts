/*
 * Checks the scoring arithmetic on plain values, with no server or database. Tables of cases cover
 * single scores and totals, and one made-up evening feeds the tests of ranking, podium and lanes.
 * The evening can be shared because the sorting functions return new arrays and leave it as it is.
 */
import { expect, test } from "vitest";

import { heldPoints } from "../clubs/rules.ts";
import {
  bowledScore,
  byLane,
  laneTotals,
  podium,
  ranked,
  totalsOf,
  typedScore,
  withPoints,
} from "./scoring.ts";

/**
 * The 15 applied points are 12 and 3 together, so the modes can be told apart: F holds back 0
 * points, T holds 15 and FM holds 12.
 */
const seniorWoman = { female: 12, pro: 0, disabled: 0, senior: 3, club: 15, applied: 15 };
const pro = { female: 0, pro: -5, disabled: 0, senior: 0, club: -5, applied: -5 };

// In FM a typed 190 gives 190 - 12 = 178 pins and counts 178 + 15 = 193. In F, 290 + 15 would be
// 305 and stops at 300. Null and 0 pass through unchanged.
test.each([
  ["F", seniorWoman, 190, 190, 205],
  ["T", seniorWoman, 190, 175, 190],
  ["FM", seniorWoman, 190, 178, 193],
  ["F", seniorWoman, 290, 290, 300],
  ["FM", seniorWoman, 300, 288, 300],
  ["F", pro, 300, 300, 295],
  ["T", pro, 200, 205, 200],
  ["FM", pro, 200, 200, 195],
  ["T", seniorWoman, 0, 0, 0],
  ["T", seniorWoman, null, null, null],
] as const)(
  "in mode %s with %j a typed %s is %s pins and counts %s",
  (mode, handicap, typed, pins, result) => {
    const held = heldPoints(mode, handicap);
    expect(bowledScore(typed, held)).toBe(pins);
    expect(typedScore(pins, held)).toBe(typed);
    expect(withPoints(pins, handicap.applied)).toBe(result);
  },
);

// With 15 held, stored 295 reads as 310 cut to 300, so it is kept. Stored 280 reads as 295, so the
// typed 300 becomes 285. At the other end 9 - 15 stops at 0.
test.each([
  ["keeps the pins that read as 300", 300, 15, { stored: 295 }, 295],
  ["replaces pins that read otherwise", 300, 15, { stored: 280 }, 285],
  ["believes a perfect mark on 300", 300, 15, { isPerfect: true }, 300],
  ["ignores a perfect mark on less", 250, 15, { isPerfect: true }, 235],
  ["gives a pro at most 300 pins", 299, -5, {}, 300],
  ["gives no pins below 0", 9, 15, {}, 0],
])("a typed score %s", (_, typed, held, known, pins) => {
  expect(bowledScore(typed, held, known)).toBe(pins);
});

const games = (handicap: number, ...scores: (number | null)[]) =>
  scores.map((score) => ({ score, handicap }));

// In the first case the pins are 562, so the average is 187.3, and 187.3 - 190.8 gives -3.5. In
// the fourth, 200.25 is rounded to 200.3 before the base is taken off, which leaves 0. Null, 0 and
// 301 are no games.
test.each([
  [
    games(8, 199, 180, 183),
    190.8,
    { gameCount: 3, sum: 586, best: 207, average: 187.3, ocha: -3.5 },
  ],
  [games(12, 295, 200), 240, { gameCount: 2, sum: 512, best: 300, average: 247.5, ocha: 7.5 }],
  [
    games(10, 150, null, 0, 301),
    null,
    { gameCount: 1, sum: 160, best: 160, average: 150, ocha: 0 },
  ],
  [
    games(-5, 201, 200, 200, 200),
    200.3,
    { gameCount: 4, sum: 781, best: 196, average: 200.3, ocha: 0 },
  ],
  [games(12, null, null), 170, { gameCount: 0, sum: 0, best: 0, average: 0, ocha: 0 }],
])("totals of %j against %s", (bowled, base, totals) => {
  expect(totalsOf(bowled, base)).toEqual(totals);
});

function bowler(
  nickName: string,
  [lane, seat]: [number, number],
  base: number | null,
  bowled: ReturnType<typeof games>,
) {
  const handicap = bowled[0]?.handicap ?? 0;
  return { nickName, lane, seat, handicap, games: bowled, ...totalsOf(bowled, base) };
}
/**
 * Three bowlers tie at a sum of 400, so handicap and then name decide: 다솜 and 라온 have 0, 나래 has
 * 10. 가을 has an ocha of 0, above 라온's -5, yet comes last for want of a game.
 */
const evening = [
  bowler("가을", [10, 2], 150, games(0, null, null, null)),
  bowler("나래", [10, 1], 180, games(10, 190, 190, null)),
  bowler("라온", [9, 2], 205, games(0, 180, 220, null)),
  bowler("다솜", [9, 1], 190, games(0, 200, 200, null)),
  bowler("마루", [9, 3], null, games(12, 295, null, null)),
];
const names = (rows: { nickName: string }[]) => rows.map(({ nickName }) => nickName).join(" ");

test.each([
  ["sum", "다솜 라온 나래 마루 가을"],
  ["ocha", "다솜 나래 마루 라온 가을"],
  ["best", "마루 라온 다솜 나래 가을"],
] as const)("ranked by %s: %s", (by, order) => {
  expect(names(ranked(evening, by))).toBe(order);
});

test("the podium has three places, and none for somebody without a game", () => {
  expect(names(podium(evening, "sum"))).toBe("다솜 라온 나래");
  expect(names(podium(evening.slice(0, 2), "sum"))).toBe("나래");
});

// Game 1 on lane 9 is 180 + 200 + 300, as 295 + 12 is capped. The average takes pins alone, 1095 /
// 5 = 219, and best is the lane's best game together.
test("lanes come by number with their seats in order, and add up what was bowled", () => {
  const lanes = byLane(evening).map(({ bowlers }) => [names(bowlers), laneTotals(bowlers, 3)]);
  expect(lanes).toEqual([
    ["다솜 라온 마루", { games: [680, 420, null], sum: 1100, average: 219, best: 680 }],
    ["나래 가을", { games: [200, 200, null], sum: 400, average: 190, best: 200 }],
  ]);
});
