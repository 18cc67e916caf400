/*
 * Checks which page number `specialNumberOf` reads from a post's content.
 */
import { expect, test } from "vitest";

import { specialNumberOf } from "./marker";

// An unknown first marker is not skipped for a valid second one, and "07" is not "7", as digits
// are compared as text.
test.each([
  ["8902", "<p>당첨자 __special-post-3__</p>", "3"],
  ["2", "__special-post-7__ __special-post-1__", "7"],
  ["2", "__special-post-8__ __special-post-1__", undefined],
  ["2", "__special-post-07__", undefined],
  ["3", "__special-post-1__", undefined],
  ["2", null, undefined],
])("on board %s, %s selects %s", (board_idx, content, number) => {
  expect(specialNumberOf({ board_idx, content })).toBe(number);
});
