import type { InfiniteData, QueryKey } from "@tanstack/react-query";

import { queryClient } from "@/core/query";
import type { Answer } from "@/ui/lists/paging";

import type { BoardComment } from "../types";
import { withLineBreaks, type Draft } from "./draft";
import type { CommentRequests } from "./queries";

const loadedComments = (queryKey: QueryKey) =>
  queryClient
    .getQueryData<InfiniteData<Answer<BoardComment>>>(queryKey)
    ?.pages.flatMap(({ rows }) => rows) ?? [];

/** The `look` of a new comment: after silence the loaded pages of its thread are asked for anew. */
export const lookForComment =
  ({ queryKey }: CommentRequests, writerId: string | undefined) =>
  async ({ content, image }: Draft) => {
    const known = new Set(loadedComments(queryKey).map(({ comment_idx }) => String(comment_idx)));
    return async () => {
      await queryClient.refetchQueries({ queryKey, exact: true }, { throwOnError: true });
      return loadedComments(queryKey).find(
        (row) =>
          !known.has(String(row.comment_idx)) &&
          Number(row.member_idx) === Number(writerId) &&
          withLineBreaks(row.content) === content.trim() &&
          (row.image || "") === (image || ""),
      );
    };
  };
