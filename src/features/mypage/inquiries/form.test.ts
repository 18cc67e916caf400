/*
 * Checks which fields `errorsOf` rejects, with blank texts, photos in place of text and titles
 * around the limit.
 */
import { expect, it } from "vitest";

import { errorsOf, valuesOf } from "./form";

it.each([
  ["", "", 0, ["title", "contents"]],
  ["  ", "내용", 0, ["title"]],
  ["제목", "\n", 0, ["contents"]],
  ["제목", "", 1, []],
  ["가".repeat(40), "내용", 0, []],
  ["가".repeat(41), "내용", 0, ["title"]],
])("title %j, text %j and %i photos fail in %j", (title, contents, photos, fields) => {
  // Order counts too: title comes before contents.
  expect(Object.keys(errorsOf({ ...valuesOf(), title, contents }, photos))).toEqual(fields);
});
