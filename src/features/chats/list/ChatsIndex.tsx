import { FlashList } from "@shopify/flash-list";

import { messageOf } from "@/core/api/client";
import type { RootScreenProps } from "@/core/navigation/rootRoute";
import { useAuth } from "@/core/session/useAuth";
import { classes } from "@/core/styles";
import { ListNotice } from "@/ui/lists/ListNotice";

import { RoomCard } from "./RoomCard";
import { RoomsSkeleton } from "./RoomsSkeleton";
import { useReturns } from "./useReturns";
import { useRooms } from "./useRooms";

/** The user's rooms, with what was said last. */
export default function ChatsIndex(props: RootScreenProps<"ChatsIndex">) {
  const { state } = useAuth();
  const { rooms, isLoading, error, reload } = useRooms();
  useReturns(props);

  function instead() {
    if (state === "guest")
      return <ListNotice kind="empty">로그인 후에 이용 가능합니다.</ListNotice>;
    if (error)
      return (
        <ListNotice kind="failed" onRetry={reload}>
          {messageOf(error) ?? "불러오지 못했습니다."}
        </ListNotice>
      );
    if (isLoading) return <RoomsSkeleton />;
    return <ListNotice kind="empty">채팅 리스트가 없습니다.</ListNotice>;
  }

  return (
    <FlashList
      data={isLoading ? [] : rooms}
      keyExtractor={(room) => room.room_id ?? `club-${room.club_info[0]?.club_idx}`}
      renderItem={({ item }) => <RoomCard room={item} />}
      ListEmptyComponent={instead()}
      contentContainerStyle={classes("py-10")}
    />
  );
}
