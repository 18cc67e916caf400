import { truncate } from "@/core/utils/format";
import { toFlag } from "@/core/wire";

import type { ChatMember, ChatMessage } from "../types";
import { dateTextOf } from "../shared/times";

/** A message with its sender, as it is drawn. */
export interface DisplayMessage
  extends ChatMessage, Partial<Omit<ChatMember, "member_idx" | "reg_date">> {
  /** "YYYY-MM-DD HH:mm:ss" */
  reg_date: string;
  is_me: "T" | "F";
  /** A text that a bubble shows only in part; `truncated` is that part, otherwise "". */
  is_long: "T" | "F";
  truncated: string;
}

const LONGEST = 283;

/** Cuts a long text, but not inside a surrogate pair. */
const cut = (text: string) => truncate(text, LONGEST);

/** Adds the sender's current record, if the sender is known, and the derived fields. */
export function parseMessage(
  message: ChatMessage,
  members: readonly ChatMember[],
  me: string,
): DisplayMessage {
  const sender = members.find(({ member_idx }) => member_idx === message.mb_idx);
  const isLong = message.msg.length >= LONGEST;
  return {
    ...message,
    ...sender,
    reg_date: dateTextOf(message.timestamp),
    is_me: toFlag(message.mb_idx === me),
    is_long: toFlag(isLong),
    truncated: isLong ? cut(message.msg) : "",
  };
}
