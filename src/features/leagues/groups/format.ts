import dayjs from "dayjs";

import type { LeagueGroupMember } from "./types";

/** One decimal, halves up: `toFixed` alone takes 187.35 for a little less than it is. */
export function formatAverage(average: LeagueGroupMember["average"]): string {
  const tenths = Number((Number(average ?? NaN) * 10).toFixed(6));
  return Number.isFinite(tenths) ? (Math.round(tenths) / 10).toFixed(1) : "-";
}

export const formatBirth = (birth: LeagueGroupMember["birth"]) =>
  birth ? dayjs(birth).format("YYYY. MM. DD") : "";

export function formatStart(startedAt: string): string {
  const start = dayjs(startedAt);
  return start.format(`M월 D일 ${"일월화수목금토".charAt(start.day())}요일 HH:mm`);
}
