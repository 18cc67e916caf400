/*
 * Holds the wording that the mission screens share. The two functions are pure and ask only for
 * the fields they read, so a part of a mission is enough.
 */
import dayjs from "dayjs";

import type { MissionInfo, MissionType } from "../types";

/** What each place calls a type of mission; a type that we do not know has no label. */
export const typeLabels: Partial<Record<MissionType, Record<"card" | "box" | "share", string>>> = {
  vote: { card: "투표", box: "투표", share: "투표" },
  club: { card: "투표", box: "투표", share: "투표" },
  solo: { card: "솔로", box: "솔로", share: "솔로대회" },
  quiz: { card: "퀴즈", box: "퀴즈", share: "퀴즈" },
  draw: { card: "럭키드로우", box: "드로우", share: "드로우" },
};

export const SIGN_IN_FOR_MISSIONS = "로그인 후 이용 가능합니다.";

export function periodText(
  { startedAt, endedAt }: Pick<MissionInfo, "startedAt" | "endedAt">,
  format = "YYYY.MM.DD HH:mm",
): string {
  return [startedAt, endedAt].map((time) => dayjs(time).format(format)).join(" ~ ");
}

/**
 * With a count of 3, "day" gives "일 3회" and a limit other than "none" gives "기간내 3회". For "none"
 * the count is ignored.
 */
export function limitText({
  registLimit,
  registLimitCount,
}: Pick<MissionInfo, "registLimit" | "registLimitCount">): string {
  if (registLimit === "none") return "무제한";
  return `${registLimit === "day" ? "일" : "기간내"} ${registLimitCount}회`;
}
