import { useQueries, useQuery } from "@tanstack/react-query";
import { useEffect } from "react";

import { type ApiBody, apiClient } from "@/core/api/client";
import { queryClient } from "@/core/query";
import { useUser } from "@/core/session/useAuth";
import { documents } from "@/platform/documents";

import { roomsKey } from "../queries";
import type { ChatMessage, ChatReadMark, ListedRoom } from "../records";
import { millisOf, timestamp, twoWeekFloor } from "../times";
import { type RoomEntry, type RoomlessClub, type RoomNews, sortedRooms } from "./rooms";

export const newsKey = (room: string) => [...roomsKey, "news", room];

interface MyClub {
  club_idx: string;
  club_name: string;
  symbol: string;
  club_member_cnt: number;
}

export type Rooms = (ListedRoom | RoomlessClub)[];

const saidLast = (message?: ChatMessage) => ({
  last_message: message && (message.image ? "사진" : message.msg),
  last_message_at: message?.timestamp,
});

async function loadNews({ room_id, user_list, member_idx }: ListedRoom): Promise<RoomNews> {
  const me = user_list.find((member) => member.member_idx === member_idx);
  if (!me) return { unread_message_count: 0 };
  const joined = millisOf(me.reg_date);
  const [newest, mark] = await Promise.all([
    documents.query<ChatMessage>(room_id, {
      where: { timestamp: { atLeast: Math.max(joined, twoWeekFloor()) } },
      orderBy: "timestamp",
      direction: "desc",
      limit: 1,
    }),
    documents.get<ChatReadMark>(member_idx, room_id),
  ]);
  return {
    ...saidLast(newest[0]?.data),
    unread_message_count: await documents.count(room_id, {
      where: { timestamp: { atLeast: Math.max(joined, mark?.lastest ?? 0) } },
    }),
  };
}

const newsOf = (room: ListedRoom) => ({
  queryKey: newsKey(room.room_id),
  queryFn: () => loadNews(room),
});

async function loadRooms(): Promise<Rooms> {
  const [{ data: rooms }, { data: info }] = await Promise.all([
    apiClient.post<ApiBody<ListedRoom[]>>("chat/list"),
    apiClient.post<ApiBody<{ my_club: MyClub[] }>>("my/info"),
  ]);
  // A row comes with its news, so that none jumps to another place.
  await Promise.allSettled(rooms.map((room) => queryClient.query(newsOf(room))));
  const withRoom = new Set(rooms.map(({ club_info }) => club_info[0]?.club_idx));
  const others = info.my_club
    .filter(({ club_idx }) => !withRoom.has(club_idx))
    .map((club) => ({ type: "C" as const, club_info: [club], user_cnt: club.club_member_cnt }));
  return [...rooms, ...others];
}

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
    isLoading: list.isPending,
    error: list.error,
    reload: list.refetch,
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
