/*
 * Lists the member's chat rooms, or explains why there are none to show. The rows come from
 * useRooms, and the state of the same hook's query decides what takes their place when the list is
 * empty.
 */
import { FlashList } from "@shopify/flash-list";

import type { RootScreenProps } from "@/core/navigation/rootRoute";
import { useAuth } from "@/core/session/useAuth";
import { classes } from "@/core/styles";
import { FailedNotice } from "@/ui/lists/FailedNotice";
import { ListNotice } from "@/ui/lists/ListNotice";

import { RoomCard } from "./RoomCard";
import { RoomsSkeleton } from "./RoomsSkeleton";
import { useReturnParams } from "./useReturnParams";
import { useRooms } from "./useRooms";

/** The member's chat rooms. */
export default function ChatsIndex(props: RootScreenProps<"ChatsIndex">) {
  const { state } = useAuth();
  const { rooms, list } = useRooms();
  useReturnParams(props);

  // The order counts: a guest gets the sign-in notice whatever state the query is in. Past the
  // last test the query has succeeded, so the list really is empty.
  function renderPlaceholder() {
    if (state === "guest")
      return <ListNotice kind="empty">로그인 후에 이용 가능합니다.</ListNotice>;
    if (list.isError)
      return <FailedNotice error={list.error} onRetry={() => void list.refetch()} />;
    if (list.isPending) return <RoomsSkeleton />;
    return <ListNotice kind="empty">채팅 리스트가 없습니다.</ListNotice>;
  }

  // A club without a room has no room_id, so its key is made from the club's id, with a prefix
  // that keeps it apart from room ids.
  return (
    <FlashList
      data={rooms}
      keyExtractor={(room) => room.room_id ?? `club-${room.club_info[0]?.club_idx}`}
      renderItem={({ item }) => <RoomCard room={item} />}
      ListEmptyComponent={renderPlaceholder()}
      contentContainerStyle={classes("py-10")}
    />
  );
}
