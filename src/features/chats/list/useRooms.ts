import { useQueries, useQuery } from "@tanstack/react-query";
import { useEffect } from "react";

import { queryClient } from "@/core/query";
import { useUser } from "@/core/session/useAuth";
import { documents } from "@/platform/documents";

import { roomsKey } from "../queries";
import type { ChatMessage, ChatReadMark } from "../types";
import { timestamp } from "../shared/times";
import { loadRooms, newsKey, newsOf, saidLast } from "./loadRooms";
import { type RoomEntry, type RoomNews, sortedRooms } from "./rooms";

/** The user's rooms with what was said last in them, kept up to date while the list is open. */
export function useRooms() {
  const me = useUser()?.member_idx;
  const { data: rooms = [], ...list } = useQuery({
    queryKey: roomsKey,
    queryFn: loadRooms,
    enabled: me !== undefined,
  });
  const talks = rooms.filter((room) => room.room_id !== undefined);

  // Fresh from the list, and asked for anew when something is said.
  const news = useQueries({
    queries: talks.map((room) => ({ ...newsOf(room), staleTime: Infinity })),
  });
  const newsIn = new Map(talks.map(({ room_id }, index) => [room_id, news[index]?.data]));

  useLiveRooms(me, talks.map(({ room_id }) => room_id).join());

  const entries = rooms.map((room): RoomEntry => ({
    unread_message_count: 0,
    ...room,
    ...(room.room_id === undefined ? undefined : newsIn.get(room.room_id)),
  }));
  return {
    rooms: sortedRooms(entries),
    list,
  };
}

/** Somebody's clock may be behind ours, and something may be said before we listen. */
const recently = () => ({ atLeast: timestamp() - 60_000 });

/** Asks anew for what changes: messages, what was read on another phone, rooms that begin. */
function useLiveRooms(me: string | undefined, names: string): void {
  useEffect(() => {
    const stops = names
      .split(",")
      .filter(Boolean)
      .map((room) =>
        documents.watch<ChatMessage>(room, { where: { timestamp: recently() } }, (changes) => {
          const queryKey = newsKey(room);
          const last = changes.at(-1)?.data;
          if (changes.some(({ data }) => data.mb_idx !== me))
            void queryClient.invalidateQueries({ queryKey });
          // What the user says is news, too, but nothing to read.
          else if (last)
            queryClient.setQueryData<RoomNews>(
              queryKey,
              (news) => news && { ...news, ...saidLast(last) },
            );
        }),
      );
    return () => stops.forEach((stop) => stop());
  }, [me, names]);

  useEffect(() => {
    if (!me) return;
    const { atLeast } = recently();
    let isFirst = true;
    return documents.watch<ChatReadMark>(me, {}, (marks) => {
      if (marks.some(({ data }) => (data.reg_date ?? 0) >= atLeast))
        void queryClient.invalidateQueries({ queryKey: roomsKey });
      else if (!isFirst)
        marks.forEach(({ id }) => queryClient.invalidateQueries({ queryKey: newsKey(id) }));
      isFirst = false;
    });
  }, [me]);
}
