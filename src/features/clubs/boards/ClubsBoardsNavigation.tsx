/*
 * Opens the screens of one club post. It parses the board and post ids from the route and gives
 * them, with the club's id, to the stack, whose screens read them from there and not from their
 * own params. Without both ids it draws nothing and leaves.
 */
import { useStackId } from "@/core/navigation/stackIds";
import { useLeaveOnFailure } from "@/core/navigation/useLeaveOnFailure";
import { parseId } from "@/core/wire";
import { createStack } from "@/ui/createStack";
import { lazyScreen } from "@/ui/lazyScreen";

import type { BoardParams, BoardRoutes } from "./routes";
import { Show } from "./Show";

/**
 * Edit is loaded lazily, while Show comes with the stack.
 */
const Stack = createStack<BoardRoutes>({
  analyticsScreenPrefix: "ClubBoard",
  screens: {
    Show: { screen: Show },
    Edit: { screen: lazyScreen(() => import("./Edit")) },
  },
});

/** The stack of one post of a club. */
export default function ClubsBoardsNavigation({ route }: { route: { params?: BoardParams } }) {
  const clubId = useStackId("clubId");
  const boardId = parseId(route.params?.board_idx);
  const postId = parseId(route.params?.post_idx);
  const isUnknown = !boardId || !postId;
  useLeaveOnFailure(isUnknown, "존재하지 않는 게시물입니다.");
  return isUnknown ? null : <Stack ids={{ clubId, boardId, postId }} params={route.params} />;
}
