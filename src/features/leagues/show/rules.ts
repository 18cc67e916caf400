import dayjs from "dayjs";

import type { League, LeagueGroupItem } from "../types";

/** The groups of a stream message; null hides the list, undefined is a message to ignore. */
export function readGroups(data: string): (LeagueGroupItem | null)[] | null | undefined {
  try {
    const value: unknown = JSON.parse(data);
    return value === null || Array.isArray(value) ? value : undefined;
  } catch {
    return undefined;
  }
}

export function startsSoon(startedAt: string, present: Date): boolean {
  const ahead = dayjs(startedAt).diff(present);
  return ahead > 0 && ahead < 30 * 60_000;
}

export function isPreRegistOpen(
  { preRegistStartAt, preRegistEndAt }: Pick<League, "preRegistStartAt" | "preRegistEndAt">,
  present: Date,
): boolean {
  if (!preRegistStartAt || !preRegistEndAt) return false;
  return dayjs(preRegistStartAt).isBefore(present) && dayjs(preRegistEndAt).isAfter(present);
}

/** The handicaps that change a score, each as the words before its points. */
export const handicapLines = (handicaps: League["handicaps"]) =>
  Object.entries(handicaps ?? {}).flatMap(([kind, handicap]) => {
    if (!handicap?.score) return [];
    const from = kind === "senior" && handicap.age ? `${handicap.age}세부터 최대 ` : "";
    return [{ kind, label: `· ${handicap.text} ${from}`, score: handicap.score }];
  });
