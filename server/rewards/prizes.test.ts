import { expect, test } from "vitest";

import { cardPrize, weightedPick } from "./prizes.ts";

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
