/*
 * Checks both directions of the wire: how a stored row is turned into each of the two formats, and
 * which raw values the field schemas let in.
 */
import { expect, test } from "vitest";

import { camel, letters } from "./serializers.ts";
import { flag, id, page, typed } from "./fields.ts";

test("one row speaks the language of each host", () => {
  const row = { id: 7, club_id: null, is_open: 1, score: 0, written_at: "2025-06-18 19:30:00" };
  // Only the id and the flag differ from the stored row: `club_id` is null, not a number, so it
  // stays null.
  expect(letters(row)).toEqual({ ...row, id: "7", is_open: "T" });
  expect(camel(row)).toEqual({
    id: 7,
    clubId: null,
    isOpen: true,
    score: 0,
    writtenAt: "2025-06-18T19:30:00+09:00",
  });
});

test.each([
  [id, "17", 17],
  [id, 17, 17],
  [id, "0", undefined],
  [id, "1e3", undefined],
  [id, "", undefined],
  [id, true, undefined],
  [id, [1], undefined],
  [page, undefined, 1],
  [page, "2", 2],
  [page, "-1", undefined],
  [flag, "F", false],
  [flag, 1, true],
  [flag, "no", undefined],
  [typed(5), " a<br/>b ", "a\nb"],
  [typed(5), "123456", undefined],
])("%#: a field takes only what it is for", (field, value, result) => {
  // A failed parse has no `data`, so undefined in the table means the value was rejected.
  expect(field.safeParse(value).data).toBe(result);
});
