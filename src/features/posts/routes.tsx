import type { RootRoutes, StackParams } from "@/core/navigation/rootRoute";
import type { Id } from "@/core/wire";
import { lazyScreen } from "@/ui/lazyScreen";

import type { EditPostParams } from "./types";

/** The stack's screens start with a copy of these. */
interface PostParams {
  board_idx: Id;
  post_idx: Id;
  /** The editor has just created the post. */
  isNew?: boolean;
  /** The pin shop is returning to this market post. */
  navigate?: "PointShop";
  /** The editor has saved the post. */
  updated?: boolean;
}

export type PostsStackRoutes = { Show: PostParams; Edit: EditPostParams };

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      PostsNavigation: StackParams<PostsStackRoutes, PostParams>;
    }
  }
}

export const postsRoutes: RootRoutes<"PostsNavigation"> = {
  PostsNavigation: { screen: lazyScreen(() => import("./PostsNavigation")) },
};
