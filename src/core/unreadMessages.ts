import dayjs from "dayjs";

import { documents } from "@/platform/documents";
import type { Query } from "@/platform/documents/types";

import { now } from "./clock";
import type { Id } from "./wire";

interface RoomMember {
  member_idx: Id;
  /** "YYYY-MM-DD HH:mm:ss" */
  reg_date?: string | null;
}

/** When a chat membership began, in milliseconds; without a date, now. */
export const joinedAt = ({ reg_date }: Pick<RoomMember, "reg_date">): number =>
  dayjs(reg_date || now()).valueOf();

/**
 * The query for a member's unread messages in a chat room: all from the read mark on, their own too,
 * and none from before they joined. Pass it to `documents.count`, `query` or `watch`.
 */
export async function unreadMessagesQuery(room_id: string, member: RoomMember): Promise<Query> {
  const mark = await documents.get<{ lastest?: Id | null }>(String(member.member_idx), room_id);
  const atLeast = Math.max(Number(mark?.lastest) || 0, joinedAt(member));
  return { where: { timestamp: { atLeast } } };
}
