/*
 * Holds the rules of club boards and their post form as pure functions: chip labels, the boards a
 * level may write on, and the errors of title and body.
 */
import { CONTENT_MISSING, TITLE_MISSING } from "@/features/posts/shared/postForm";

import type { ClubBoardsAnswer } from "./types";

export const chipLabel = (boardName: string) => boardName.replaceAll("게시판", "").trim();

/** The boards that the form offers, and the club's notice board, which need not be among them. */
export function boardChoices({ data, boardGrade }: ClubBoardsAnswer) {
  const boards = data ?? [];
  // A missing level counts as 0. At level 20, boards with able_write "20" and 10 are offered and
  // one with "95" is not.
  const level = Number(boardGrade?.level_code ?? 0);
  const notice = boards.find((board) => board.board_sub_type === "notice");
  return {
    writable: boards
      .filter((board) => Number(board.able_write) <= level)
      .map((board) => ({ id: String(board.board_idx), name: board.board_name })),
    noticeBoardId: notice && String(notice.board_idx),
  };
}

export type BoardChoices = ReturnType<typeof boardChoices>;

function titleError(title: string): string | undefined {
  if (!title) return TITLE_MISSING;
  if (title.length < 2) return "제목값이 2글자보다 적습니다.";
  return title.length > 40 ? "제목값이 40글자보다 많습니다." : undefined;
}

/**
 * Either text or a photo satisfies the body, and undefined means no error.
 */
export const errorsOf = (title: string, content: string, photoCount: number) => ({
  title: titleError(title),
  content: content || photoCount > 0 ? undefined : CONTENT_MISSING,
});
