/*
 * Plays the steps of typing and saving through editResult and asSent, then checks what resultOf
 * makes of a score that the server may have changed meanwhile.
 */
import { expect, test } from "vitest";

import { asSent, editResult, type Edits, resultOf } from "./scoreEdits";

interface Result {
  score: number | string | null;
  perfect?: boolean;
}

const save = "save";

// The columns are the score shown while typing, the steps, the score stored afterwards and the one
// expected. Emptying 180 gives null while 180 is stored, but 190 stays: it was neither seen nor
// sent here.
test.each([
  ["typed over what has come since", null, ["180"], 201, "180"],
  ["typed and taken back", null, ["180", null], 201, 201],
  ["retyped as it was", 180, ["18", "180"], 190, 190],
  ["emptied", 180, [null], 180, null],
  ["emptied, but corrected since", 180, [null], 190, 190],
  ["saved without an answer, then emptied", null, ["180", save, null], 180, null],
  ["saved in vain, then emptied", null, ["180", save, null], 201, 201],
  ["saved without an answer, then put back", 170, ["180", save, "170"], 180, 170],
] as const)("a score %s", (_, shown, steps, now, result) => {
  let edits: Edits<Result> = {};
  for (const step of steps)
    edits =
      step === save ? asSent(edits) : editResult(edits, "1", { score: shown }, { score: step });
  expect(resultOf<Result>({ score: now }, edits["1"]).score).toBe(result);
});

test("a mark leaves the score to others, and a score that shows anew can be emptied", () => {
  const type = (edits: Edits<Result>, stored: Result, change: Partial<Result>) =>
    editResult(edits, "1", stored, change);
  const empty = { score: null, perfect: false };
  const typed = type(type({}, empty, { perfect: true }), empty, { score: "1" });
  const now = { score: 201, perfect: false };
  // The score was opened as null, so null is no change and 201 shows. The next edit opens at 201,
  // which can then be emptied.
  const takenBack = type(typed, now, { score: null });
  expect(resultOf(now, takenBack["1"])).toEqual({ score: 201, perfect: true });
  const emptied = type(type(takenBack, now, { score: "20" }), now, { score: null });
  expect(resultOf(now, emptied["1"])).toEqual({ score: null, perfect: true });
});
