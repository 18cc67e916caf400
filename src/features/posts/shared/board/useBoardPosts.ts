import { isDeletedByOther, type CardPost } from "@/ui/cards/post";
import { useInfiniteList, type InfiniteList } from "@/ui/lists/useInfiniteList";

import type { PostPages } from "./queries";

/** The paged posts of a board, less those that their own authors deleted. */
export function useBoardPosts<Row extends CardPost>(
  pages: PostPages<Row>,
  { enabled = true } = {},
): InfiniteList<Row> {
  return useInfiniteList({
    ...pages,
    enabled,
    idOf: (post) => post.post_idx,
    keep: (post) => !post.whodel || isDeletedByOther(post),
  });
}
