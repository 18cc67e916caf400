import { useUser } from "@/core/session/useAuth";
import type { Comments } from "@/features/posts/shared/useComments";
import { useInfiniteList } from "@/ui/lists/useInfiniteList";

import type { GameIds } from "../types";
import { gameComments, invalidateGameComments } from "./queries";

/** One host reads what the other has written only a moment later. */
const READ_DELAY = 500;

/** A game's comments, for `CommentThread` to draw. Every change is followed by a refetch. */
export function useGameComments(ids: GameIds): Comments {
  const requests = gameComments(ids, useUser()?.member_idx);
  const { queryKey, getPage } = requests;
  const list = useInfiniteList({ queryKey, getPage, idOf: (row) => row.comment_idx });
  const reloadSoon = () => void setTimeout(() => invalidateGameComments(ids), READ_DELAY);

  return {
    requests,
    list,
    commentsCount: list.rows.length,
    addComment: reloadSoon,
    updatedComment: reloadSoon,
    removeComment: () => invalidateGameComments(ids),
  };
}
