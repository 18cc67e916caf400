import type { Id } from "@/core/wire";

import type { BoardComment } from "../types";

export type CommentChange = Pick<BoardComment, "comment_idx" | "content" | "image">;

/** Who administers the board. */
export type BoardType = "center" | "club" | "game" | "general";

type Comments = readonly BoardComment[];

const hasId = (id: Id) => (comment: BoardComment) => String(comment.comment_idx) === String(id);

export const isReply = (comment: BoardComment) => comment.comment_type === "reply";

/** A comment goes to the end, a reply right under the comment it answers. */
export function withComment(comments: Comments, added: BoardComment): Comments {
  if (comments.some(hasId(added.comment_idx))) return comments;
  if (!added.parent_idx) return [...comments, added];

  const reply = { ...added, comment_type: "reply" };
  const index = comments.findIndex(hasId(added.parent_idx));
  const parent = comments[index];
  if (!parent) return [...comments, reply];
  const answered = { ...parent, replyCount: Number(parent.replyCount ?? 0) + 1 };
  return [...comments.slice(0, index), answered, reply, ...comments.slice(index + 1)];
}

export const withChange = (comments: Comments, change: CommentChange): Comments =>
  comments.map((comment) =>
    hasId(change.comment_idx)(comment) ? { ...comment, ...change } : comment,
  );

export const withoutComment = (comments: Comments, id: Id): Comments =>
  comments.filter((comment) => !hasId(id)(comment));

const adminStubs: Record<BoardType, string> = {
  center: "볼링장 관리자에 의해 삭제된 글입니다.",
  club: "클럽 운영진에 의해 삭제된 글입니다.",
  game: "클럽 운영진에 의해 삭제된 글입니다.",
  general: "관리자에 의해 삭제된 글입니다.",
};

export const isDeleted = (comment: BoardComment) => comment.is_del === "T";

/** The text that stands in place of a deleted comment; none where nothing remains of it. */
export function deleteMessage(
  comment: BoardComment,
  admin?: string,
  type?: BoardType,
): string | undefined {
  if (comment.delMemo) return comment.delMemo;
  if (comment.whodel === comment.email)
    return Number(comment.replyCount) > 0 ? "작성자에 의해 삭제된 글입니다." : undefined;
  if (admin && comment.whodel === admin) return type ? adminStubs[type] : "";
  return undefined;
}

/** Whether a comment, or a stub of it, is to be seen. */
export const isShown = (comment: BoardComment) =>
  !isDeleted(comment) || deleteMessage(comment) !== undefined;
