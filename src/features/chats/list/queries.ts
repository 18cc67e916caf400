/*
 * Defines the queries behind the chat list: one for the rows, and one for each room's last message
 * and unread count. roomsQuery first gets the rooms and the member's own clubs, then fills the
 * cache with all summaries, and only then returns the rows. The rows don't contain the summaries;
 * those are read through roomSummaryQuery. A summary that fails doesn't keep its room off the
 * list.
 */
import { queryOptions } from "@tanstack/react-query";

import { ownInfoQuery } from "@/core/member/queries";
import { queryClient } from "@/core/query";
import { joinedAt, unreadMessagesQuery } from "@/core/unreadMessages";
import { documents } from "@/platform/documents";

import { fetchRooms, messageStore, roomsKey } from "../queries";
import { twoWeekFloor } from "../shared/times";
import type { ListedRoom } from "../types";
import { lastMessageOf, type RoomlessClub, type RoomSummary } from "./rooms";

export type Rooms = (ListedRoom | RoomlessClub)[];

/**
 * Lies under roomsKey, so invalidating the rooms also makes their summaries stale.
 */
export const summaryKey = (room_id: string) => [...roomsKey, "summary", room_id];

async function fetchSummary({ room_id, user_list, member_idx }: ListedRoom): Promise<RoomSummary> {
  const me = user_list.find((member) => member.member_idx === member_idx);
  // A member who isn't in the room's user list has no joining time, so nothing is asked of the
  // store.
  if (!me) return { unread_message_count: 0 };
  // The search starts at the later of joining and the two-week floor, so a new member doesn't get
  // a message from before they joined. Descending order with a limit of 1 gives the newest, or
  // undefined when there is none.
  const [[newest], unread] = await Promise.all([
    messageStore.query(room_id, {
      where: { timestamp: { atLeast: Math.max(joinedAt(me), twoWeekFloor()) } },
      orderBy: "timestamp",
      direction: "desc",
      limit: 1,
    }),
    unreadMessagesQuery(room_id, me),
  ]);
  // The count can't join the requests above, because it needs the condition that one of them
  // returns.
  return {
    ...lastMessageOf(newest?.data),
    unread_message_count: await documents.count(room_id, unread),
  };
}

/** A room's last message and unread count. */
export const roomSummaryQuery = (room: ListedRoom) =>
  queryOptions({ queryKey: summaryKey(room.room_id), queryFn: () => fetchSummary(room) });

async function fetchRoomsAndClubs(ownId: number): Promise<Rooms> {
  // The own info comes through the query client, so it shares its cache entry with other users of
  // ownInfoQuery.
  const [rooms, { my_club }] = await Promise.all([
    fetchRooms(),
    queryClient.query(ownInfoQuery(ownId)),
  ]);
  // The order depends on the summaries: waiting for them keeps rows from jumping.
  await Promise.allSettled(rooms.map((room) => queryClient.query(roomSummaryQuery(room))));

  // Ids may be strings or numbers, and a Set would keep "7" and 7 apart, so both sides are
  // converted. A room without a club adds NaN, which matches no numeric id.
  const withRoom = new Set(rooms.map(({ club_info }) => Number(club_info[0]?.club_idx)));
  const clubs = my_club
    .filter(({ club_idx }) => !withRoom.has(Number(club_idx)))
    .map((club): RoomlessClub => ({
      type: "C",
      club_info: [club],
      user_cnt: Number(club.club_member_cnt),
    }));
  return [...rooms, ...clubs];
}

/** The signed-in member's rooms, then their clubs that have no room yet. */
export const roomsQuery = (ownId: number) =>
  queryOptions({ queryKey: roomsKey, queryFn: () => fetchRoomsAndClubs(ownId) });
