import type { SummaryPeriod } from "../../src/features/records/types.ts";
import { shift } from "../clock.ts";
import { clamp } from "../numbers.ts";

/** Days from and to, both included. */
export interface Period {
  from: string;
  to: string;
}

/** The last months up to a day: three up to 18 June begin on 19 March. */
export const monthsUpTo = (to: string, months: number): Period => ({
  from: shift(shift(to, { months: -months }), { days: 1 }),
  to,
});

export const wholeYear = (year: number): Period => ({ from: `${year}-01-01`, to: `${year}-12-31` });

/** The diary covers last year; on New Year's Eve the one that is about to come out takes its place. */
export function diaryYears(today: string): SummaryPeriod {
  const year = Number(today.slice(0, 4)) + (today.endsWith("-12-31") ? 1 : 0);
  return { prevYear: year - 1, year };
}

/** What decides about a handicap; birth as "YYYYMMDD". */
export interface Bowler {
  is_female: number;
  is_pro: number;
  is_disabled: number;
  birth: string;
}

/** The app's own handicap, alike in every club: for rankings, levels and contests. */
export function productHandicap(bowler: Bowler, today: string): number {
  const age = Math.floor((Number(today.replaceAll("-", "")) - Number(bowler.birth)) / 10_000);
  const senior = bowler.birth ? clamp(age - 59, 0, 5) : 0;
  return (
    (bowler.is_female ? 12 : 0) + (bowler.is_pro ? -5 : 0) + (bowler.is_disabled ? 7 : 0) + senior
  );
}

/** From so many games on, somebody has a level and a place in the rankings. */
export const fewestGames = 9;

const tiers = [
  [220, "마귀&마녀"],
  [210, "볼고수2"],
  [200, "볼고수1"],
  [190, "볼중수2"],
  [180, "볼중수1"],
  [170, "볼린이2"],
  [160, "볼린이1"],
  [150, "신생아2"],
  [140, "신생아1"],
  [0, "거북이"],
] as const;

type Tier = (typeof tiers)[number][1];

/** The level that the ranking average gives. */
export function tierOf({ games, average }: { games: number; average: number }): Tier | undefined {
  if (games < fewestGames) return undefined;
  return tiers.find(([from]) => average >= from)?.[1];
}
