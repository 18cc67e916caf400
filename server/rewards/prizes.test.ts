/*
 * Checks the prize draws with fixed rolls in place of chance, so that each case has one outcome.
 */
import { expect, test } from "vitest";

import { cardPrize, weightedPick, roulettePrize } from "./prizes.ts";

// The roll of 0.998 comes twice: it wins 100, but only 50 under a limit of 50.
test.each([
  [0, 1000, 3],
  [0.399, 1000, 3],
  [0.4, 1000, 5],
  [0.998, 1000, 100],
  [0.998, 50, 50],
  [0.9995, 1000, 1000],
])("a roll of %d with at most %d pins wins %d", (roll, most, pins) => {
  expect(cardPrize(roll, most)).toBe(pins);
});

test("there is no prize when none is in stock", () => {
  expect(weightedPick([], 0.5)).toBeUndefined();
});

test.each([
  [[], "towel"],
  [["towel"], "towel"],
  [["towel", "towel"], "ball"],
  [["towel", "ball", "towel"], undefined],
])("after the coupons %j the roulette gives %s", (titles, won) => {
  // At 0.5 the towel's weight of 9 in 10 wins until both are given.
  const prizes = [
    { title: "towel", weight: 9, stock: 2 },
    { title: "ball", weight: 1, stock: 1 },
  ];
  const given = titles.map((title) => ({ title }));
  expect(roulettePrize(prizes, given, 0.5)?.title).toBe(won);
});
