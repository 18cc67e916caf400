/*
 * Turns route parameters into one-off actions on the chat list: open a room, drop rooms from the
 * cached list, or mark a room as read. Each effect clears its parameters before it acts, so the
 * render that follows stops at the guard and the same value can be passed again later. The last
 * two edit the query cache directly and send no request of their own.
 */
import { useQueryClient } from "@tanstack/react-query";
import { useEffect } from "react";

import { navigate } from "@/core/navigation/navigate";
import type { RootScreenProps } from "@/core/navigation/rootRoute";

import { roomsKey } from "../queries";
import type { ListedRoom } from "../types";
import { summaryKey, type Rooms } from "./queries";
import type { RoomSummary } from "./rooms";

type Props = RootScreenProps<"ChatsIndex">;

/** Applies each parameter with which another screen opens the list or returns to it, then clears it. */
export function useReturnParams({ route, navigation }: Props): void {
  const { cr_idx, remove_cr_idx, remove_room_member_idx, readed_cr_idx } = route.params ?? {};
  const queryClient = useQueryClient();

  useEffect(() => {
    if (cr_idx === undefined) return;
    navigation.setParams({ cr_idx: undefined });
    navigate("ChatsNavigation", { cr_idx });
  }, [cr_idx, navigation]);

  useEffect(() => {
    if (remove_cr_idx === undefined && remove_room_member_idx === undefined) return;
    navigation.setParams({ remove_cr_idx: undefined, remove_room_member_idx: undefined });
    // Cached ids are text, hence `String`. The parameter that was not given becomes "undefined",
    // which matches no numeric id, so one test can serve both parameters.
    const isGone = ({ cr_idx, type, user_list }: ListedRoom) =>
      cr_idx === String(remove_cr_idx) ||
      (type === "P" &&
        user_list.some(({ member_idx }) => member_idx === String(remove_room_member_idx)));
    // Clubs without a room have nothing to remove and stay. With no list cached yet, the updater
    // returns undefined and the cache is left as it was.
    queryClient.setQueryData<Rooms>(roomsKey, (rooms) =>
      rooms?.filter((room) => room.room_id === undefined || !isGone(room)),
    );
  }, [remove_cr_idx, remove_room_member_idx, navigation, queryClient]);

  useEffect(() => {
    if (readed_cr_idx === undefined) return;
    navigation.setParams({ readed_cr_idx: undefined });
    const room = queryClient
      .getQueryData<Rooms>(roomsKey)
      ?.find((one) => one.room_id !== undefined && one.cr_idx === String(readed_cr_idx));
    if (room?.room_id === undefined) return;
    queryClient.setQueryData<RoomSummary>(
      summaryKey(room.room_id),
      (summary) => summary && { ...summary, unread_message_count: 0 },
    );
  }, [readed_cr_idx, navigation, queryClient]);
}
