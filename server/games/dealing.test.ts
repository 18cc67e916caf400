import { expect, test } from "vitest";

import { dealByAverage, dealBySeed } from "./dealing.ts";

const itself = (average: number) => average;
const read = (lanes: string) =>
  lanes.split("|").map((lane) => (lane.match(/\d+/g) ?? []).map(Number));

test.each([
  // 530 against 470; swapping 200 and 180 leaves 510 against 490, and no swap does better.
  ["100 160 170 180 190 200", "200 170 160 | 190 180 100", "180 170 160 | 200 190 100"],
  // Even already.
  ["150 170 190 210", "210 150 | 190 170", "210 150 | 190 170"],
  // Lanes of two sizes: averages count, not sums.
  ["100 150 200", "200 | 150 100", "150 | 200 100"],
  ["0 0 0 0", "0 0 | 0 0", "0 0 | 0 0"],
  ["170 180", "180 | 170 |", "180 | 170 |"],
])("%s by seed: %s, by average: %s", (averages, bySeed, byAverage) => {
  const [bowlers = []] = read(averages);
  const count = read(bySeed).length;
  expect(dealBySeed(bowlers, count, itself)).toEqual(read(bySeed));
  expect(dealByAverage(bowlers, count, itself)).toEqual(read(byAverage));
});
