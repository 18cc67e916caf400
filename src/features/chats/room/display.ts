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
const cut = (text: string) => text.slice(0, LONGEST).replace(/[\uD800-\uDBFF]$/, "");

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
    is_me: message.mb_idx === me ? "T" : "F",
    is_long: isLong ? "T" : "F",
    truncated: isLong ? cut(message.msg) : "",
  };
}
