import { unreadMessagesQuery } from "@/core/unreadMessages";
import type { Id } from "@/core/wire";
import { documents } from "@/platform/documents";

import { createAsyncAction, createReducer, on } from "../actions";
import { getChatRooms } from "../queries";
import { fetchWorker } from "../workers";
import { logoutAsync } from "./auth";

export const MESSAGE_REQUEST = "message/MESSAGE_REQUEST";
export const MESSAGE_SUCCESS = "message/MESSAGE_SUCCESS";
export const MESSAGE_FAILURE = "message/MESSAGE_FAILURE";

export const messageAsync = createAsyncAction<void, boolean>(
  MESSAGE_REQUEST,
  MESSAGE_SUCCESS,
  MESSAGE_FAILURE,
);

/** Whether any chat room holds a message that the member has not seen. */
export const message = createReducer(
  { new: false },
  on(messageAsync.success, (_, hasNew) => ({ new: hasNew })),
  on(logoutAsync.request, () => ({ new: false })),
);

/** What the badge reads of an item of "chat/list". */
export interface Room {
  room_id: string;
  /** The signed-in member. */
  member_idx: Id;
  user_list?: { member_idx: Id; reg_date?: string | null }[] | null;
}

async function hasUnread({ room_id, member_idx, user_list }: Room): Promise<boolean> {
  const me = user_list?.find((member) => String(member.member_idx) === String(member_idx));
  if (!me) return false;
  const unread = await unreadMessagesQuery(room_id, me);
  return (await documents.query(room_id, { ...unread, limit: 1 })).length > 0;
}

async function hasNewMessage(): Promise<boolean> {
  try {
    const rooms = await getChatRooms();
    return (await Promise.all(rooms.map(hasUnread))).includes(true);
  } catch {
    return false;
  }
}

export const messageSaga = fetchWorker(messageAsync, hasNewMessage);
