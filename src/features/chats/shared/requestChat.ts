import { type ApiBody, apiClient, failureOf } from "@/core/api/client";
import { now } from "@/core/clock";

import type { ChatCaller, ChatMessage, ChatReadMark, ChatRoom } from "../types";
import { addMessage, pushMessage, writeReadMark } from "../queries";
import { dateTextOf, timestamp } from "./times";

type Room = Pick<ChatRoom, "room_id" | "cr_idx">;

/**
 * What became of a request:
 * - "sent": the other one has to answer now.
 * - "open": the two have a room already, and the message is in it.
 * - "refused": the other one takes no requests.
 * - "waiting": an earlier request has not been answered yet.
 */
export interface ChatRequest {
  outcome: "sent" | "open" | "refused" | "waiting";
  /** The room, where there is one to go to. */
  cr_idx?: string;
}

/** Asks a member for a one-to-one chat, with a first message. */
export async function requestChat(memberId: string | number, msg: string): Promise<ChatRequest> {
  const at = timestamp();
  try {
    const { data: room, params: me } = await apiClient.post<ApiBody<Room, ChatCaller>>(
      "chat/invite",
      { ot_mb_idx: String(memberId), reg_date: dateTextOf(now()) },
    );
    const notice: ChatMessage = {
      msg: `<span class="text-primary">${me.nick_name}</span> 회원이 1:1채팅을 신청하였습니다.<br>답장하면 채팅이 수락되어 대화를 할 수 있습니다.`,
      timestamp: at,
      mb_idx: me.member_idx,
      notify: "invite",
    };
    const mark: ChatReadMark = { lastest: at + 1, reg_date: at + 1 };
    await Promise.all([
      addMessage(room.room_id, notice),
      say(room, me, msg, at + 1),
      writeReadMark(String(memberId), room.room_id, mark),
      writeReadMark(me.member_idx, room.room_id, mark),
    ]);
    return { outcome: "sent", cr_idx: room.cr_idx };
  } catch (error) {
    const { message, data, params } = failureOf(error);
    const room = data as Room | undefined;
    switch (message) {
      case "1:1 채팅신청을 수신거부한 회원입니다.":
        return { outcome: "refused" };
      // Nobody learns from the app who blocks them.
      case "차단.":
        return { outcome: "sent" };
      case "수락 대기.":
        return { outcome: "waiting", cr_idx: room?.cr_idx };
      case "채팅방 존재함":
        if (room) await say(room, params as ChatCaller, msg, at);
        return { outcome: "open", cr_idx: room?.cr_idx };
      default:
        throw error;
    }
  }
}

/** The push only tells of the message: without it the message is there all the same. */
async function say(room: Room, me: ChatCaller, msg: string, at: number): Promise<void> {
  const message: ChatMessage = { msg, timestamp: at, mb_idx: me.member_idx };
  await Promise.all([
    pushMessage({ cr_idx: room.cr_idx, msg }).catch(() => undefined),
    addMessage(room.room_id, message),
  ]);
}
