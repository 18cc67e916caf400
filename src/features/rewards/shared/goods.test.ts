/*
 * Fixes the rounding (0.5 gives 1, 26.25 gives 26) and the cases without a discount, among them a
 * missing list price.
 */
import { expect, test } from "vitest";

import { discountOf } from "./goods";

test.each([
  [2000, 1000, 50],
  [200, 199, 1],
  [8000, 5900, 26],
  [1000, 1000, undefined],
  [1000, 1200, undefined],
  [0, 1000, undefined],
  [undefined, 1000, undefined],
])("listed at %s and sold at %s is a discount of %s", (cost, price, percent) => {
  expect(discountOf({ cost, price })).toBe(percent);
});
