import { failureOf } from "@/core/api/client";
import type { Id } from "@/core/wire";

import { addMessage, inviteMember, messageStore, pushMessage, writeReadMark } from "../queries";
import type { ChatMessage, ChatReadMark, RawChatCaller, RawInvitedRoom } from "../types";
import { timestamp } from "./times";

/**
 * The result of a chat request:
 * - "sent": the other one has to answer now.
 * - "open": the two have a room already, and the message is in it.
 * - "refused": the other one takes no requests.
 * - "waiting": an earlier request has not been answered yet.
 */
export interface ChatRequest {
  outcome: "sent" | "open" | "refused" | "waiting";
  /** The room, where there is one to go to. */
  cr_idx?: Id;
}

/** The room was made, but a message or a read mark could not be written into it. */
export class UnfinishedRequest extends Error {
  constructor(readonly cr_idx: Id) {
    super("The chat request was not written into its room.");
  }
}

/** Asks a member for a one-to-one chat, with a first message. */
export async function requestChat(memberId: Id, msg: string): Promise<ChatRequest> {
  const at = timestamp();
  try {
    const { data: room, params: me } = await inviteMember(memberId);
    return await writeRequest(room, me, memberId, msg, at);
  } catch (error) {
    const { message, data, params } = failureOf(error);
    const room = data as RawInvitedRoom | undefined;
    switch (message) {
      case "1:1 채팅신청을 수신거부한 회원입니다.":
        return { outcome: "refused" };
      // Shown as sent, so that nobody learns who has blocked them.
      case "차단.":
        return { outcome: "sent" };
      case "수락 대기.":
        // The answer to an earlier try was lost, and the other one has been shown nothing.
        if (room && !(await hasRequest(room.room_id)))
          return writeRequest(room, params as RawChatCaller, memberId, msg, at);
        return { outcome: "waiting", cr_idx: room?.cr_idx };
      case "채팅방 존재함":
        if (room) await sendFirstMessage(room, params as RawChatCaller, msg, at);
        return { outcome: "open", cr_idx: room?.cr_idx };
      default:
        throw error;
    }
  }
}

/** A notice comes last when an earlier chat of the two has ended, or the first message was lost. */
async function hasRequest(room_id: string): Promise<boolean> {
  const latest = { orderBy: "timestamp", direction: "desc", limit: 1 } as const;
  const [last] = await messageStore.query(room_id, latest);
  return last !== undefined && !last.data.notify;
}

async function writeRequest(
  room: RawInvitedRoom,
  me: RawChatCaller,
  memberId: Id,
  msg: string,
  at: number,
): Promise<ChatRequest> {
  const notice: ChatMessage = {
    msg: `<span class="text-primary">${me.nick_name}</span> 회원이 1:1채팅을 신청하였습니다.<br>답장하면 채팅이 수락되어 대화를 할 수 있습니다.`,
    timestamp: at,
    mb_idx: String(me.member_idx),
    notify: "invite",
  };
  const mark: ChatReadMark = { lastest: at + 1, reg_date: at + 1 };
  await Promise.all([
    addMessage(room.room_id, notice),
    sendFirstMessage(room, me, msg, at + 1),
    writeReadMark(String(memberId), room.room_id, mark),
    writeReadMark(String(me.member_idx), room.room_id, mark),
  ]).catch(() => {
    throw new UnfinishedRequest(room.cr_idx);
  });
  return { outcome: "sent", cr_idx: room.cr_idx };
}

/** A failed push notice is ignored: the message is stored, and a retry would store it twice. */
async function sendFirstMessage(
  room: RawInvitedRoom,
  me: RawChatCaller,
  msg: string,
  at: number,
): Promise<void> {
  const message: ChatMessage = { msg, timestamp: at, mb_idx: String(me.member_idx) };
  await Promise.all([
    pushMessage({ cr_idx: room.cr_idx, msg }).catch(() => undefined),
    addMessage(room.room_id, message),
  ]);
}
