/*
 * Connects the route of the posts stack to `PostScreen`. The ids come from `useStackId` and are
 * made strings, the market and competition extras are added, and editing leads to the editor of
 * the same post.
 */
import type { StackScreenProps } from "@react-navigation/stack";

import { navigate } from "@/core/navigation/navigate";
import { useStackId } from "@/core/navigation/stackIds";

import type { PostsStackRoutes } from "../routes";
import { competitionExtras } from "./competitionExtras";
import type { Extra } from "./extras";
import { marketExtras } from "./marketExtras";
import { PostScreen } from "./PostScreen";

/** Within one place, extras stand in this order. */
const extras: Extra[] = [...marketExtras, ...competitionExtras];

export function Show({ route }: StackScreenProps<PostsStackRoutes, "Show">) {
  const board_idx = String(useStackId("boardId"));
  const post_idx = String(useStackId("postId"));
  // The ids follow the spread, so they win over route parameters of the same name.
  return (
    <PostScreen
      params={{ ...route.params, board_idx, post_idx }}
      extras={extras}
      edit={() => navigate(["PostsNavigation", "Edit"], { board_idx, post_idx })}
    />
  );
}
