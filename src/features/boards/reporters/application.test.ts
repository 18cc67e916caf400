/*
 * Checks `errorOf` on required and optional questions: a reply of 0 counts as given, and typed
 * text needs three characters, so "가끔" fails and "가끔씩" passes.
 */
import { expect, test } from "vitest";

import { errorOf } from "./application";

test.each([
  [1, undefined, "질문에 답변해주세요."],
  [1, { value: "", isETC: false }, "질문에 답변해주세요."],
  [1, { value: "네", isETC: false }, undefined],
  [1, { value: 0, isETC: false }, undefined],
  [1, { value: "가끔", isETC: true }, "답변을 작성해주세요."],
  [1, { value: "가끔씩", isETC: true }, undefined],
  [0, undefined, undefined],
  [0, { value: "", isETC: true }, undefined],
])("must %s, reply %o: %s", (must, reply, error) => {
  expect(errorOf({ Q: { poll_idx: 1, must } }, reply)).toBe(error);
});
