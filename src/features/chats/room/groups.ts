import type { ChatMessage } from "../types";
import { dateTextOf } from "../shared/times";

type Spoken = Pick<ChatMessage, "timestamp" | "mb_idx" | "notify">;

const dayOf = ({ timestamp }: Spoken) => dateTextOf(timestamp).slice(0, 10);
const minuteOf = ({ timestamp }: Spoken) => Math.floor(timestamp / 60_000);

export const beginsDay = (message: Spoken, previous?: Spoken): boolean =>
  !previous || dayOf(previous) !== dayOf(message);

const isSameBreath = (one: Spoken, other: Spoken) =>
  one.mb_idx === other.mb_idx && minuteOf(one) === minuteOf(other);

/** With photo, name and tail: not when its sender was just speaking. */
export const beginsGroup = (message: Spoken, previous?: Spoken): boolean =>
  !previous || Boolean(previous.notify) || !isSameBreath(message, previous);

/** Only the last message of a minute says when it was. */
export const showsTime = (message: Spoken, next?: Spoken): boolean =>
  !message.notify && !(next && isSameBreath(message, next));
