import dayjs from "dayjs";

import { now } from "@/core/clock";

/** Times of chat documents are whole seconds, in milliseconds since 1970. */
export const timestamp = (): number => Math.floor(now().getTime() / 1000) * 1000;

/** Two weeks before today: older messages are not shown any more. */
export const twoWeekFloor = (): number => dayjs(now()).startOf("day").subtract(14, "day").valueOf();

export const dateTextOf = (time: number | Date): string =>
  dayjs(time).format("YYYY-MM-DD HH:mm:ss");
