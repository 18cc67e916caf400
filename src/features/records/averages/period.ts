import dayjs from "dayjs";

import { now } from "@/core/clock";

/** The first day of the last three months. */
export const recently = () => dayjs(now()).subtract(3, "month").add(1, "day").format("YYYY-MM-DD");
