/*
 * Checks the helpers behind the chat list: room order, the short time label and the member count.
 * The label depends on the current day, so its test sets the app clock, and the hook after each
 * test clears it again. The counting cases build bare records that hold just the flags the count
 * reads.
 */
import dayjs from "dayjs";
import "dayjs/locale/ko";
import { afterEach, expect, it } from "vitest";

import { setClock } from "@/core/clock";

import type { ChatMember, ListedRoom } from "../types";
import { getRegDate, membersCount, sortedRooms } from "./rooms";

afterEach(() => setClock(null));

it("lists clubs before people, and what was said last first", () => {
  const room = (id: string, type: "C" | "P", last_message_at?: number) => ({
    id,
    type,
    last_message_at,
  });
  // The quiet club stands before the active one here, so merely keeping the input order within a
  // type would fail.
  const rooms = [
    room("친구", "P", 9000),
    room("조용한 친구", "P"),
    room("새 친구", "P", 10_000),
    room("조용한 클럽", "C"),
    room("클럽", "C", 1000),
  ];
  expect(sortedRooms(rooms).map(({ id }) => id)).toEqual([
    "클럽",
    "조용한 클럽",
    "새 친구",
    "친구",
    "조용한 친구",
  ]);
});

it.each([
  ["2026-03-01 00:00:00", "오전 12:00"],
  ["2026-03-01 13:05:00", "오후 1:05"],
  ["2026-02-28 23:59:59", "어제"],
  ["2026-02-27 12:00:00", "2월 27일"],
  ["2025-03-01 12:00:00", "3월 1일"],
  [undefined, ""],
])("tells the time %s as %s", (time, told) => {
  dayjs.locale("ko");
  setClock(new Date("2026-03-01T14:00:00"));
  expect(getRegDate(time ? dayjs(time).valueOf() : undefined)).toBe(told);
});

it("counts who is in a room", () => {
  const member = (level_code: string | null, is_active = "T", is_del = "F") =>
    ({ level_code, is_active, is_del }) as ChatMember;
  const room = (...user_list: ChatMember[]) => ({ room_id: "room-1", user_list }) as ListedRoom;

  expect(membersCount(room(member(null), member(null, "W")))).toBe(2);
  expect(membersCount(room(member(null), member(null, "F")))).toBe(1);
  expect(membersCount(room(member(null), member(null, "T", "T")))).toBe(1);
  // A level, when set, decides alone, and 10 is the lowest that counts: 99 and 10 are in, 5 and 0
  // are out.
  expect(membersCount(room(member("99"), member("10"), member("5"), member("0")))).toBe(2);
  expect(membersCount({ type: "C", club_info: [], user_cnt: 7 })).toBe(7);
});
