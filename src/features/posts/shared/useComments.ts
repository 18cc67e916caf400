import { useQueryClient } from "@tanstack/react-query";

import type { Id } from "@/core/wire";
import { useInfiniteList, type InfiniteList } from "@/ui/lists/useInfiniteList";

import type { CommentRequests } from "../comments/queries";
import {
  isShown,
  withChange,
  withComment,
  withoutComment,
  type CommentChange,
} from "../comments/thread";
import { invalidateUsersComments } from "../queries";
import type { BoardComment } from "../types";

export { meetupComments, postComments, type CommentRequests } from "../comments/queries";

export interface Comments {
  requests: CommentRequests;
  list: InfiniteList<BoardComment>;
  /** Unknown until the first answer. */
  commentsCount: number | undefined;
  addComment: (comment: BoardComment | undefined) => void;
  updatedComment: (change: CommentChange) => void;
  removeComment: (comment_idx: Id) => void;
}

interface CommentsOptions {
  /** While false nothing is asked for, as before the post has loaded. */
  enabled?: boolean;
  /** A comment was written or deleted: counts shown elsewhere are out of date. */
  onCountChange?: () => void;
}

/** The comments of a post, a meetup or a game, for `CommentThread` to draw. */
export function useComments(
  requests: CommentRequests,
  { enabled, onCountChange }: CommentsOptions = {},
): Comments {
  const client = useQueryClient();
  const { queryKey, getPage } = requests;
  const list = useInfiniteList({
    queryKey,
    getPage,
    idOf: (row) => row.comment_idx,
    keep: isShown,
    enabled,
  });
  const reload = () => void client.invalidateQueries({ queryKey, exact: true });

  async function merge(change: Parameters<typeof list.change>[0]) {
    const query = client.getQueryState(queryKey);
    const wasLoading = query?.fetchStatus === "fetching";
    // An answer that is on its way would bring back the rows as they were.
    await client.cancelQueries({ queryKey, exact: true });
    // The server goes on listing a deleted comment, as a stub.
    list.change(change, { keepsPlaces: true });
    if (wasLoading || !query?.data) reload();
  }

  function countChanged() {
    void invalidateUsersComments();
    onCountChange?.();
  }

  return {
    requests,
    list,
    commentsCount: list.total,
    addComment(comment) {
      if (comment) void merge((rows) => withComment(rows, comment));
      else reload();
      countChanged();
    },
    updatedComment: (change) => void merge((rows) => withChange(rows, change)),
    removeComment(comment_idx) {
      void merge((rows) => withoutComment(rows, comment_idx));
      countChanged();
    },
  };
}
