import type { Id } from "@/core/wire";

export interface BoardParams {
  board_idx: Id;
  post_idx: Id;
}

/** Its screens read their ids with `usePostIds`. */
export type BoardRoutes = {
  /** `updated`: the editor has saved the post. */
  Show: { updated?: boolean } | undefined;
  Edit: undefined;
};
