import { expect, test } from "vitest";

import { mergeManagers } from "./values";

test.each([
  // Opened with "a b c"; edited to, stored by now, and what is sent.
  ["a c", "a b c", "a c"],
  ["a c", "a b c d", "a c d"],
  ["a b c d", "a c", "a c d"],
  ["a b c d", "a b c d", "a b c d"],
  ["a x c", "a b d", "a d x"],
])("a list edited to %s over %s is %s", (edited, stored, expected) => {
  const [opened = [], ...lists] = ["a b c", edited, stored].map((list) => list.split(" "));
  expect(mergeManagers({ opened, edited: lists[0] ?? [], stored: lists[1] ?? [] }).join(" ")).toBe(
    expected,
  );
});
