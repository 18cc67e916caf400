/*
 * Checks how a label splits into family and pins, and that levels and figures name the same
 * families.
 */
import { expect, test } from "vitest";

import { familyOf, levels, pinsOf } from "./tiers";
import { figures } from "./tierFigures";

// 볼2린이1 keeps its last digit in the family: only the first run is dropped, and only the last is
// counted.
test.each([
  ["마귀&마녀", "마귀&마녀", 0],
  ["볼고수2", "볼고수", 2],
  ["볼린이12", "볼린이", 12],
  ["볼2린이1", "볼린이1", 1],
  ["", "", 1],
])("the level %j has the figure %j and %i pins", (label, family, pins) => {
  expect([familyOf(label), pinsOf(label)]).toEqual([family, pins]);
});

test("every level has a figure", () => {
  const families = levels.flatMap(({ labels }) => labels.map(familyOf));
  expect(new Set(families)).toEqual(new Set(Object.keys(figures)));
});
