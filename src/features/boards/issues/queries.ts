/*
 * Describes how the issue list is paged: the key it is cached under and the request for one page.
 * The key extends the shared boards key, so invalidating that prefix reaches this list too.
 */
import { apiClient } from "@/core/api/client";
import type { PageRequest } from "@/core/api/types";
import { QUERY_KEY } from "@/core/query";
import type { PostPages } from "@/features/posts/shared/board/queries";
import type { BoardListAnswer } from "@/features/posts/shared/board/types";

export const issuePages: PostPages = {
  queryKey: [...QUERY_KEY.BOARDS, "issues"],
  // An answer without data becomes an empty page.
  getPage: async (page) =>
    (await apiClient.post<BoardListAnswer, PageRequest>("board/hotissue/list", { page })).data ??
    [],
};
