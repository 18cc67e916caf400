import { expect, test } from "vitest";

import { mergeLists } from "./changes";

const entries = (list: string) => list.split(" ");

test.each([
  // Opened with "a b c"; edited to, stored by now, and what is sent.
  ["a c", "a b c", "a c"],
  ["a c", "a b c d", "a c d"],
  ["a b c d", "a c", "a c d"],
  ["a b c d", "a b c d", "a b c d"],
  ["a x c", "a b d", "a d x"],
  // These were sent without an answer before.
  ["a b c", "a b c x", "a b c", "a b c x"],
  ["a b c", "a c d", "a c d b", "a c", "a b c"],
  ["a b c", "a b c x d", "a b c d", "a b c x", "a b c"],
])("a list edited to %s over %s is %s", (edited, stored, expected, ...sent) => {
  const own = ["a b c", ...sent].map(entries);
  const lists = { own, edited: entries(edited), stored: entries(stored) };
  expect(mergeLists(lists)).toEqual(entries(expected));
});
