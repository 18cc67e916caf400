import dayjs from "dayjs";
import relativeTime from "dayjs/plugin/relativeTime";

dayjs.extend(relativeTime);

const NEW_FOR_HOURS = 12;

/** How long ago a keyword notification was made. */
export function ageOf(createdAt: string, now: Date): { text: string; isNew: boolean } {
  return {
    text: dayjs(createdAt).from(now),
    isNew: dayjs(now).diff(createdAt, "hour") < NEW_FOR_HOURS,
  };
}
