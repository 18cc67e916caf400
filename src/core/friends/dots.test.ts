/*
 * Checks the chart places that `withDots` derives from averages: between 150 and 200, 180 lands at
 * 100 - 20 / 0.5 = 60.
 */
import { expect, it } from "vitest";

import { withDots } from "./dots";

it.each([
  [[], []],
  [
    ["150", 180, 200],
    [0, 60, 100],
  ],
  [
    [200, null],
    [100, 0],
  ],
  [[180], [0]],
  [
    [180, "180"],
    [0, 0],
  ],
  [
    [180, undefined, 200],
    [0, 0, 0],
  ],
])("places averages %j at %j", (averages, dots) => {
  const friends = withDots(averages.map((average) => ({ average })));
  expect(friends.map(({ dot }) => dot)).toEqual(dots);
});
