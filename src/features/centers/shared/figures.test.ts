/*
 * Fixes how a distance is cut and when an average is shown.
 */
import { expect, test } from "vitest";

import { shownDistance, visibleAverage } from "./figures";

// Rounding 3.47 would give 3.5. Zero is a distance, while empty and null are none.
test.each([
  [3.47, "3.4"],
  ["3.00", "3"],
  [0, "0"],
  ["", undefined],
  [null, undefined],
])("a distance of %j shows as %j", (distance, shown) => {
  expect(shownDistance(distance)).toBe(shown);
});

test.each([
  ["171.2", 12, true],
  ["0", 12, false],
  ["", 12, false],
  [171.2, "0", false],
  [171.2, undefined, false],
])("an average of %j over %j games is shown: %s", (center_avr, center_game_number, isShown) => {
  expect(visibleAverage({ center_avr, center_game_number })).toBe(isShown);
});
