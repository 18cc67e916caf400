import { useQueries, useQuery } from "@tanstack/react-query";
import { useEffect } from "react";

import { queryClient } from "@/core/query";
import { useUser } from "@/core/session/useAuth";
import { documents } from "@/platform/documents";

import { invalidateRooms, messageStore } from "../queries";
import { timestamp } from "../shared/times";
import type { ChatReadMark } from "../types";
import { roomsQuery, roomSummaryQuery, summaryKey } from "./queries";
import { lastMessageOf, type RoomEntry, type RoomSummary, sortedRooms } from "./rooms";

/** The member's rooms with their last messages and unread counts, kept current while mounted. */
export function useRooms() {
  const me = useUser()?.member_idx;
  const { data: rooms = [], ...list } = useQuery({
    ...roomsQuery(Number(me)),
    enabled: me !== undefined,
  });
  const listed = rooms.filter((room) => room.room_id !== undefined);

  // The list's own query has just fetched these; `useRoomUpdates` invalidates them.
  const summaries = useQueries({
    queries: listed.map((room) => ({ ...roomSummaryQuery(room), staleTime: Infinity })),
  });
  const summaryByRoom = new Map(listed.map(({ room_id }, at) => [room_id, summaries[at]?.data]));

  useRoomUpdates(me, listed.map(({ room_id }) => room_id).join());

  const entries = rooms.map((room): RoomEntry => ({
    unread_message_count: 0,
    ...room,
    ...(room.room_id === undefined ? undefined : summaryByRoom.get(room.room_id)),
  }));
  return {
    rooms: sortedRooms(entries),
    list,
  };
}

/** A minute back: a sender's clock may be slow, and a message may arrive before the watch starts. */
const recently = () => ({ atLeast: timestamp() - 60_000 });

/** Refetches on new messages, on read marks from another phone, and on new rooms. */
function useRoomUpdates(me: string | undefined, roomIds: string): void {
  useEffect(() => {
    const stops = roomIds
      .split(",")
      .filter(Boolean)
      .map((room) =>
        messageStore.watch(room, { where: { timestamp: recently() } }, (changes) => {
          const queryKey = summaryKey(room);
          const last = changes.at(-1)?.data;
          if (changes.some(({ data }) => data.mb_idx !== me))
            void queryClient.invalidateQueries({ queryKey });
          // The member's own message becomes the last one, but does not count as unread here.
          else if (last)
            queryClient.setQueryData<RoomSummary>(
              queryKey,
              (summary) => summary && { ...summary, ...lastMessageOf(last) },
            );
        }),
      );
    return () => stops.forEach((stop) => stop());
  }, [me, roomIds]);

  useEffect(() => {
    if (!me) return;
    const { atLeast } = recently();
    let isFirst = true;
    return documents.watch<ChatReadMark>(me, {}, (marks) => {
      if (marks.some(({ data }) => (data.reg_date ?? 0) >= atLeast)) void invalidateRooms();
      else if (!isFirst)
        marks.forEach(({ id }) => queryClient.invalidateQueries({ queryKey: summaryKey(id) }));
      isFirst = false;
    });
  }, [me]);
}
