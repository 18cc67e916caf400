/*
 * Loads the posts of one board in the given order and shows them below the pills that change it.
 * Pulling to refresh and the reload flag share resetPosts. If the location order fails for want of
 * a residence, the list poses as loading for a moment and then asks its parent for "latest".
 */
import { useQueryClient } from "@tanstack/react-query";
import { useEffect, useEffectEvent, type ComponentProps } from "react";

import { failureOf } from "@/core/api/client";
import { useUser } from "@/core/session/useAuth";
import { addLocationsOrder } from "@/core/utils/popups";
import { BoardList } from "@/features/posts/shared/board/BoardList";
import { useBoardPosts } from "@/features/posts/shared/board/useBoardPosts";
import type { BoardPost } from "@/features/posts/types";
import type { CardPost } from "@/ui/cards/post";
import { useReloadFlag } from "@/ui/lists/useReloadFlag";

import { LocationFilter } from "./LocationFilter";
import { typedPages } from "./queries";
import { BoardListSkeleton } from "./skeletons";
import type { BoardType, TypedListProps } from "./types";

/** In milliseconds. */
const FALLBACK_DELAY = 500;

type Props<Row> = Pick<TypedListProps, "order" | "changeOrder"> &
  Omit<ComponentProps<typeof BoardList<Row>>, "list" | "filter"> & { type: BoardType };

/** The list of a board that can be narrowed to the member's region. */
export function TypedList<Row extends CardPost = BoardPost>({
  type,
  order,
  changeOrder,
  ...board
}: Props<Row>) {
  const pages = typedPages<Row>(type, order);
  const list = useBoardPosts(pages);
  const isMember = useUser() !== undefined;
  // Waits for the posts, so an order whose load failed is not passed to addLocationsOrder.
  const isLoaded = list.state === "filled" || list.state === "empty";
  useEffect(() => {
    if (isMember && isLoaded) addLocationsOrder(type, order).catch(() => undefined);
  }, [isMember, isLoaded, type, order]);

  // Unlike the other boards, these show their skeleton whenever they begin again.
  const client = useQueryClient();
  // A reset drops the loaded rows, unlike an invalidation, which would keep them on screen during
  // the fetch. exact limits it to this type and order.
  const resetPosts = () => client.resetQueries({ queryKey: pages.queryKey, exact: true });
  useReloadFlag("reloadBoard", resetPosts);

  const lacksResidence =
    order === "location" && failureOf(list.error).code === "RESIDENCE_NOT_FOUND";
  // As an effect event it calls the current changeOrder without being a dependency, so a new
  // function from the parent does not restart the timer.
  const showWholeBoard = useEffectEvent(() => changeOrder("latest"));
  useEffect(() => {
    if (!lacksResidence) return;
    const timer = setTimeout(showWholeBoard, FALLBACK_DELAY);
    // Switching the order by hand within the delay cancels the fallback.
    return () => clearTimeout(timer);
  }, [lacksResidence]);

  // Props set before the spread are defaults that a board may override; list, onRefresh and filter
  // come after it and hold regardless.
  return (
    <BoardList
      skeleton={<BoardListSkeleton />}
      empty={order === "location" ? "관심지역에 등록된 게시물이 없습니다." : undefined}
      hidesButtons="scrolling-down-and-at-end"
      {...board}
      list={lacksResidence ? { ...list, rows: [], state: "loading", next: "done" } : list}
      onRefresh={resetPosts}
      filter={<LocationFilter order={order} onChangeOrder={changeOrder} />}
    />
  );
}
