/*
 * Pins down the helpers that cards use for dates, search matches and deletion notes, with one
 * shared post that each case overrides only where it matters.
 */
import { afterEach, beforeEach, describe, expect, it } from "vitest";

import { setClock } from "@/core/clock";

import { deleteHTML, findInContent, findLast, getRegDate, isDeletedByOther } from "./post";

const post = {
  board_idx: "2",
  post_idx: "1",
  title: "볼링",
  reg_date: "2024-03-05 09:05:00",
  email: "me@tovrin.test",
};

describe("the date of a post", () => {
  // Months count from 0, so this is 5 March, local time. At 23:59 the second case below is less
  // than 24 hours old yet shows a date: the calendar day decides, not the age.
  beforeEach(() => setClock(new Date(2024, 2, 5, 23, 59)));
  afterEach(() => setClock(null));

  it.each([
    ["2024-03-05 09:05:00", "09:05"],
    ["2024-03-04 23:59:59", "2024. 03. 04"],
  ])("%s stands as %s", (reg_date, text) => {
    expect(getRegDate({ ...post, reg_date })).toBe(text);
  });
});

// The search is case-sensitive, takes "+" and "(" literally rather than as a pattern, and finds
// nothing for an empty term.
it.each([
  ["ball in the title ball", "ball", ["ball in the title ", ""]],
  ["ball", "Ball", undefined],
  ["a+b (c", "a+b (", ["", "c"]],
  ["anything", "", undefined],
])("finds in %j the last %j", (text, term, around) => {
  const match = findLast(text, term);
  expect(match && [match.before, match.after]).toEqual(around);
});

it("shows the place that a search has found, without tags and line breaks", () => {
  // The text before the match is 81 characters long, so it must be cut to an ellipsis and 14
  // characters.
  const content = `<p>${"아주 긴 이야기 ".repeat(9)}</p>\n<b>스페어</b>&nbsp;연습`;
  const card = { post: { ...post, content }, highlight: "스페어" };
  expect(findInContent({ ...card, highlightContent: true })).toEqual({
    before: expect.stringMatching(/^….{14}$/),
    term: "스페어",
    after: " 연습",
  });
  expect(findInContent(card)).toBeUndefined();
  // A tag cut off before its ">" is removed as well.
  expect(deleteHTML("1 <b>2</b><br/")).toBe("1 2");
});

it.each([
  [null, false],
  ["me@tovrin.test", false],
  ["admin@tovrin.test", true],
])("deleted by %s leaves a note: %s", (whodel, isNote) => {
  expect(isDeletedByOther({ ...post, whodel })).toBe(isNote);
});
