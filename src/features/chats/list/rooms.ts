import dayjs from "dayjs";

import { now } from "@/core/clock";
import { isToday } from "@/core/utils/format";

import { isInside, partnerOf } from "../members";
import type { ChatMember, ChatMessage, ListedRoom } from "../types";

/** One of the member's clubs that has no room yet. */
export interface RoomlessClub {
  type: "C";
  club_info: ListedRoom["club_info"];
  user_cnt: number;
  room_id?: undefined;
}

/** What the list reads from a room's documents. */
export interface RoomSummary {
  last_message?: string;
  /** In milliseconds. */
  last_message_at?: number;
  unread_message_count: number;
}

export type RoomEntry = (ListedRoom | RoomlessClub) & RoomSummary;

export const lastMessageOf = (message?: ChatMessage) => ({
  last_message: message && (message.image ? "사진" : message.msg),
  last_message_at: message?.timestamp,
});

/** Club rooms first; within each type the newest message first, and rooms without one last. */
export const sortedRooms = <Entry extends Pick<RoomEntry, "type" | "last_message_at">>(
  entries: readonly Entry[],
): Entry[] =>
  [...entries].sort(
    (a, b) =>
      Number(b.type === "C") - Number(a.type === "C") ||
      (b.last_message_at ?? 0) - (a.last_message_at ?? 0),
  );

export const membersCount = (room: ListedRoom | RoomlessClub): number =>
  room.room_id === undefined ? room.user_cnt : room.user_list.filter(isInside).length;

/** The other member of a one-to-one room. */
export const partnerIn = (room: ListedRoom | RoomlessClub): ChatMember | undefined =>
  room.room_id === undefined ? undefined : partnerOf(room.user_list, room.member_idx);

/** The time for today, "어제" for yesterday, else the date. */
export function getRegDate(at?: number): string {
  if (!at) return "";
  const date = dayjs(at);
  if (isToday(date.toDate())) return date.format("A h:mm");
  const isYesterday = date.isSame(dayjs(now()).subtract(1, "day"), "day");
  return isYesterday ? "어제" : date.format("M월 D일");
}
