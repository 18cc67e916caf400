import type { QueryKey } from "@tanstack/react-query";

import { apiClient } from "@/core/api/client";
import { QUERY_KEY } from "@/core/query";
import type { Id } from "@/core/wire";
import type { GetPage } from "@/ui/lists/paging";

import type { BoardPost } from "../../types";
import type { BoardListAnswer, BoardPageRequest, BoardSearchTerms } from "./types";

/** Where the pages of a list of posts come from. */
export interface PostPages<Row = BoardPost> {
  queryKey: QueryKey;
  getPage: GetPage<Row>;
}

export type BoardListPath = "board/list" | "board/movie/list";

/** The posts of a board, or those that a search finds there. */
export function boardPages(
  boardId: Id,
  terms?: BoardSearchTerms,
  path: BoardListPath = "board/list",
): PostPages {
  const board_idx = Number(boardId);
  return {
    queryKey: [...QUERY_KEY.BOARDS, board_idx, terms ?? "all"],
    async getPage(page) {
      const request = { board_idx, ...terms, page };
      const answer = await apiClient.post<BoardListAnswer, BoardPageRequest>(path, request);
      const rows = answer.data ?? [];
      if (page > 1 || !terms?.search) return rows;
      // The first hits of a search are all posts that can be opened.
      const total = Number(answer.searchCountTotal ?? 0);
      return { rows: rows.filter((post) => !post.whodel), total, isLast: rows.length === 0 };
    },
  };
}
