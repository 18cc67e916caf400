import { apiClient } from "@/core/api/client";
import type { PostPages } from "@/features/posts/shared/board/queries";
import type { BoardListAnswer } from "@/features/posts/shared/board/types";

export const issuePages: PostPages = {
  queryKey: ["boards", "issues"],
  getPage: async (page) =>
    (await apiClient.post<BoardListAnswer>("board/hotissue/list", { page })).data ?? [],
};
