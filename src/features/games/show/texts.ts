import dayjs from "dayjs";

import type { GameSchedule } from "@/features/clubs/types";

/** "2024. 05. 01(수) 19시30분" */
export function formatStart({ gameDate, gameTime }: Pick<GameSchedule, "gameDate" | "gameTime">) {
  const [hour, minute] = (gameTime ?? "").split(":");
  return dayjs(gameDate).format("YYYY. MM. DD(dd) ") + (minute ? `${hour}시${minute}분` : "");
}

export const formatLimit = (limit: number) => (limit === 999 ? "무제한" : `${limit}명`);

/** An exact half rounds away from zero, also one that a float holds a hair too small, such as 1.15. */
export function formatTenths(value: number): string {
  const tenths = Math.round(Number((Math.abs(value) * 10).toFixed(6)));
  return ((Math.sign(value) * tenths) / 10).toFixed(1);
}
