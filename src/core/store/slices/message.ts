import dayjs from "dayjs";

import { now } from "@/core/clock";
import { type ApiBody, apiClient } from "@/core/api/client";
import { documents } from "@/platform/documents";

import { createAsyncAction, createReducer, on } from "../actions";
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

interface Room {
  room_id: string;
  /** The member who asks. */
  member_idx: string;
  user_list: { member_idx: string; reg_date?: string | null }[];
}

/** Messages count from the newest one seen, and none from before the member joined. */
async function hasUnseen({ room_id, member_idx, user_list }: Room): Promise<boolean> {
  const me = user_list.find((member) => member.member_idx === member_idx);
  if (!me) return false;
  const mark = await documents.get<{ lastest?: number | string }>(me.member_idx, room_id);
  const joined = dayjs(me.reg_date ?? now()).valueOf();
  const since = Math.max(Number(mark?.lastest ?? 0), joined);
  const query = { where: { timestamp: { atLeast: since } }, limit: 1 };
  return (await documents.query(room_id, query)).length > 0;
}

async function hasNewMessage(): Promise<boolean> {
  try {
    const { data: rooms } = await apiClient.post<ApiBody<Room[]>>("chat/list");
    return (await Promise.all(rooms.map(hasUnseen))).includes(true);
  } catch {
    return false;
  }
}

export const messageSaga = fetchWorker(messageAsync, hasNewMessage);
