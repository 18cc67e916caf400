import type { ChatMessage } from "../types";
import { dateTextOf } from "../shared/times";

type Groupable = Pick<ChatMessage, "timestamp" | "mb_idx" | "notify">;

const dayOf = ({ timestamp }: Groupable) => dateTextOf(timestamp).slice(0, 10);
const minuteOf = ({ timestamp }: Groupable) => Math.floor(timestamp / 60_000);

export const beginsDay = (message: Groupable, previous?: Groupable): boolean =>
  !previous || dayOf(previous) !== dayOf(message);

const isSameSenderAndMinute = (one: Groupable, other: Groupable) =>
  one.mb_idx === other.mb_idx && minuteOf(one) === minuteOf(other);

/** The first message of a group shows the photo, the name and the tail. */
export const beginsGroup = (message: Groupable, previous?: Groupable): boolean =>
  !previous || Boolean(previous.notify) || !isSameSenderAndMinute(message, previous);

/** Only the last message of a group shows the time. */
export const showsTime = (message: Groupable, next?: Groupable): boolean =>
  !message.notify && !(next && isSameSenderAndMinute(message, next));
