/*
 * Checks the pure functions behind a thread and its input bar: where comments are placed and
 * removed, which text replaces a deleted one, and how a draft outlives a request. No server or
 * screen takes part.
 */
import { expect, test } from "vitest";

import type { BoardComment } from "../types";
import { afterFailure, afterSuccess, startEditing, whileSending } from "./draft";
import { deleteMessage, withComment, withoutComment } from "./thread";

/**
 * The e-mail is "writer", which the deletion cases compare with `whodel`.
 */
const comment = (comment_idx: string | number, more?: Partial<BoardComment>): BoardComment => ({
  comment_idx,
  member_idx: "7",
  email: "writer",
  nick_name: "핀",
  member_name: "김핀",
  content: "한 줄<br>두 줄",
  reg_date: "2025-06-18 19:30:00",
  ...more,
});

test("a reply stands right under the comment it answers, and no comment twice", () => {
  const added = [
    comment(3, { parent_idx: 1 }),
    comment(4, { parent_idx: "1" }),
    comment(5, { parent_idx: 4 }),
    comment(2),
    comment(6),
  ];
  // Ids mix numbers and strings on purpose of the comparison: 2 is dropped as a repeat of "2".
  // Reply 4 lands above 3, since each goes directly under its parent.
  const thread = added.reduce(withComment, [comment("1"), comment("2")]);
  expect(thread.map((row) => [row.comment_idx, row.comment_type, row.replyCount])).toEqual([
    ["1", undefined, 2],
    [4, "reply", 1],
    [5, "reply", undefined],
    [3, "reply", undefined],
    ["2", undefined, undefined],
    [6, undefined, undefined],
  ]);
  // Removing a parent leaves its replies.
  expect(withoutComment(thread, 1).map((row) => row.comment_idx)).toEqual([4, 5, 3, "2", 6]);
});

test.each([
  ["writer", 1, "club", "작성자에 의해 삭제된 글입니다."],
  ["writer", 0, "club", undefined],
  ["admin", 0, "center", "볼링장 관리자에 의해 삭제된 글입니다."],
  ["admin", 0, "game", "클럽 운영진에 의해 삭제된 글입니다."],
  ["admin", 0, undefined, ""],
  ["operator", 2, "general", undefined],
] as const)("deleted by %s, with %i replies, in %s: %s", (whodel, replyCount, type, stub) => {
  // "operator" is neither writer nor admin, so even two replies leave no text.
  expect(deleteMessage(comment(1, { whodel, replyCount }), "admin", type)).toBe(stub);
});

test("what the member does while a comment is on its way survives the answer", () => {
  const sent = { content: "먼저", image: "a.jpg", answered: comment(1) };
  const typing = { ...whileSending(sent), content: "나중" };
  expect(afterSuccess(typing, sent)).toEqual({ content: "나중" });
  expect(afterFailure(typing, sent)).toEqual({ ...sent, content: "먼저\n나중" });

  // An edit begun meanwhile survives success; on failure the sent draft replaces it whole.
  const editing = startEditing(whileSending(sent), comment(2));
  expect(afterSuccess(editing, sent)).toEqual({ content: "한 줄\n두 줄", edited: comment(2) });
  expect(afterFailure(editing, sent)).toEqual(sent);
});
