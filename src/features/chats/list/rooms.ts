import dayjs from "dayjs";

import { now } from "@/core/clock";
import { isToday } from "@/core/utils/format";

import { isInside, partnerOf } from "../members";
import type { ChatMember, ListedRoom } from "../types";

/** A club whose members have not talked yet. */
export interface RoomlessClub {
  type: "C";
  club_info: ListedRoom["club_info"];
  user_cnt: number;
  room_id?: undefined;
}

/** What the documents of a room say to the one who looks at the list. */
export interface RoomNews {
  last_message?: string;
  /** In milliseconds. */
  last_message_at?: number;
  unread_message_count: number;
}

export type RoomEntry = (ListedRoom | RoomlessClub) & RoomNews;

/** Clubs first; in both groups what was said last, and at the end where nothing was said. */
export const sortedRooms = <Entry extends Pick<RoomEntry, "type" | "last_message_at">>(
  entries: readonly Entry[],
): Entry[] =>
  entries.toSorted(
    (a, b) =>
      Number(b.type === "C") - Number(a.type === "C") ||
      (b.last_message_at ?? 0) - (a.last_message_at ?? 0),
  );

export const membersCount = (room: ListedRoom | RoomlessClub): number =>
  room.room_id === undefined ? room.user_cnt : room.user_list.filter(isInside).length;

/** Whom a one-to-one room is with. */
export const partnerIn = (room: ListedRoom | RoomlessClub): ChatMember | undefined =>
  room.room_id === undefined ? undefined : partnerOf(room.user_list, room.member_idx);

/** A time of today, a word for yesterday, else the day. */
export function getRegDate(at?: number): string {
  if (!at) return "";
  const date = dayjs(at);
  if (isToday(date.toDate())) return date.format("A h:mm");
  const isYesterday = date.isSame(dayjs(now()).subtract(1, "day"), "day");
  return isYesterday ? "어제" : date.format("M월 D일");
}
