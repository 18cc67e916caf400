/*
 * Works out which handicaps a bowler gets on a given day from the competition's JSON rules, and
 * puts them into words.
 */
import type { LeagueHandicap, LeagueHandicaps } from "../../src/features/leagues/types.ts";
import type { Member } from "../auth/members.ts";
import type { LeagueRow } from "./leagues.ts";

type Bowler = Pick<Member, "birth" | "is_pro" | "is_disabled"> & { gender: string };
type Rules = Pick<LeagueRow, "handicaps">;

/** Those of a competition's handicaps that a bowler gets. Seniors gain a point a year, up to its score. */
export function handicapsOf(league: Rules, bowler: Bowler, day: string) {
  // Subtracting dates as YYYYMMDD numbers counts full years: 20250618 - 19650619 = 599999, which
  // floors to 59.
  const age = Math.floor((Number(day.replaceAll("-", "")) - Number(bowler.birth)) / 10_000);
  const applies: Record<string, unknown> = {
    female: bowler.gender === "female",
    pro: bowler.is_pro,
    disabled: bowler.is_disabled,
    senior: bowler.birth,
  };

  const own: Record<string, LeagueHandicap> = {};
  for (const [kind, rule] of Object.entries(JSON.parse(league.handicaps) as LeagueHandicaps)) {
    if (!rule || !applies[kind]) continue;
    // The year of reaching the age counts as 1. At 75 with age 60 that is 16, which a score of 5
    // caps at 5.
    const years = Math.max(0, age - (rule.age ?? 60) + 1);
    const score = kind === "senior" ? Math.min(rule.score, years) : rule.score;
    if (score) own[kind] = { text: rule.text, score };
  }
  return own;
}

/**
 * Handicaps keep the order of the JSON.
 */
export const handicapText = (league: Rules, bowler: Bowler, day: string): string =>
  Object.values(handicapsOf(league, bowler, day))
    .map(({ text, score }) => `${text} ${score > 0 ? "+" : ""}${score}`)
    .join(", ") || "없음";
