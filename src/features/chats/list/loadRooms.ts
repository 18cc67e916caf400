/*
 * Loads the chat list: the member's rooms, followed by their clubs that have no room. Before it
 * returns, loadRooms puts the news of each room, its last message and unread count, into the query
 * cache through newsOf. The news isn't part of the returned rows and has to be read from the cache
 * under newsKey. A room whose news fails to load is still listed.
 */
import { type ApiBody, apiClient } from "@/core/api/client";
import { queryClient } from "@/core/query";
import { documents } from "@/platform/documents";

import { roomsKey } from "../queries";
import type { ChatMessage, ChatReadMark, ListedRoom } from "../types";
import { millisOf, twoWeekFloor } from "../shared/times";
import type { RoomlessClub, RoomNews } from "./rooms";

/**
 * Starts with roomsKey, so invalidating that key reaches the news as well.
 */
export const newsKey = (room: string) => [...roomsKey, "news", room];

interface MyClub {
  club_idx: string;
  club_name: string;
  symbol: string;
  club_member_cnt: number;
}

export type Rooms = (ListedRoom | RoomlessClub)[];

/**
 * A picture has no text to show, so a word stands for it. Without a message both fields are
 * undefined.
 */
export const saidLast = (message?: ChatMessage) => ({
  last_message: message && (message.image ? "사진" : message.msg),
  last_message_at: message?.timestamp,
});

async function loadNews({ room_id, user_list, member_idx }: ListedRoom): Promise<RoomNews> {
  const me = user_list.find((member) => member.member_idx === member_idx);
  // Without an own entry there is no joining time to start from, so the room reports no message
  // and counts nothing.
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
  // The count waits for the read mark, as it starts at the later of joining and mark. With joining
  // at 500 and a mark at 800 it starts at 800; without a mark, at 500.
  return {
    ...saidLast(newest[0]?.data),
    unread_message_count: await documents.count(room_id, {
      where: { timestamp: { atLeast: Math.max(joined, mark?.lastest ?? 0) } },
    }),
  };
}

export const newsOf = (room: ListedRoom) => ({
  queryKey: newsKey(room.room_id),
  queryFn: () => loadNews(room),
});

export async function loadRooms(): Promise<Rooms> {
  // Neither request needs the other, so they run together. If one fails, the whole list fails.
  const [{ data: rooms }, { data: info }] = await Promise.all([
    apiClient.post<ApiBody<ListedRoom[]>>("chat/list"),
    apiClient.post<ApiBody<{ my_club: MyClub[] }>>("my/info"),
  ]);
  // A row comes with its news, so that none jumps to another place.
  await Promise.allSettled(rooms.map((room) => queryClient.query(newsOf(room))));
  // A Set tells "7" from 7, so both answers must give the club's id in the same type.
  const withRoom = new Set(rooms.map(({ club_info }) => club_info[0]?.club_idx));
  const others = info.my_club
    .filter(({ club_idx }) => !withRoom.has(club_idx))
    .map((club) => ({ type: "C" as const, club_info: [club], user_cnt: club.club_member_cnt }));
  return [...rooms, ...others];
}
