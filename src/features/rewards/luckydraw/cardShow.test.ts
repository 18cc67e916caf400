/*
 * Checks the order and the fades of the home's card show.
 */
import { expect, test } from "vitest";

import { showFrame } from "./cardShow";

test("the visits follow the slot order, and the pictures start again after the ninth", () => {
  // Step 4n + 1 is the first at which visit n shows its picture; visit 9 wraps round to picture 1.
  const visits = Array.from({ length: 10 }, (_, visit) => showFrame(visit * 4 + 1));
  expect(visits.map(({ slot }) => slot)).toEqual([1, 0, 2, 0, 2, 1, 2, 1, 0, 2]);
  expect(visits.map(({ card }) => card)).toEqual([1, 2, 3, 4, 5, 6, 7, 8, 9, 1]);
});

test("a card changes only after it has faded out", () => {
  for (let step = 1; step < 12; step++)
    if (showFrame(step).card !== showFrame(step - 1).card)
      expect(showFrame(step - 1).isHidden).toBe(true);
});
