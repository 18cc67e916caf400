import { shift } from "../clock.ts";
import { clamp } from "../numbers.ts";
import { type Bowler, monthsUpTo, type Period } from "../records/rules.ts";

export const levels = {
  out: 0,
  unregistered: 1,
  guest: 2,
  applicant: 5,
  associate: 10,
  regular: 20,
  manager: 95,
  master: 99,
} as const;

/** The columns of a club that decide about handicaps. */
export interface HandicapPolicy {
  has_total: number;
  total_max: number;
  has_female: number;
  female_points: number;
  has_pro: number;
  pro_points: number;
  has_disabled: number;
  disabled_points: number;
  has_senior: number;
  senior_age: number;
  senior_max: number;
}

export interface Handicap {
  female: number;
  pro: number;
  disabled: number;
  senior: number;
  /** What the club's policy gives. */
  club: number;
  /** What counts: the member's own handicap, else the club's. */
  applied: number;
}

/** Seniors get one point at the start age and one more for each further year. */
export function policyHandicap(policy: HandicapPolicy, bowler: Bowler, own: number, year: number) {
  const age = year - Number(bowler.birth.slice(0, 4)) + 1;
  const seniority = clamp(age - policy.senior_age + 1, 0, policy.senior_max);
  const points = {
    female: policy.has_female && bowler.is_female ? policy.female_points : 0,
    pro: policy.has_pro && bowler.is_pro ? policy.pro_points : 0,
    disabled: policy.has_disabled && bowler.is_disabled ? policy.disabled_points : 0,
    senior: policy.has_senior && bowler.birth ? seniority : 0,
  };
  const sum = points.female + points.pro + points.disabled + points.senior;
  const club = policy.has_total ? Math.min(policy.total_max, sum) : sum;
  return { ...points, club, applied: own || club } satisfies Handicap;
}

export type Include = "F" | "T" | "FM";

/** How many points a score holds beyond the pins when it is typed. */
export const heldPoints = (include: Include, handicap: Handicap) =>
  ({ F: 0, T: handicap.applied, FM: handicap.female })[include];

export type AveragePeriod = "r1" | "r3" | "r6" | "l1" | "lq" | "lh";

/** The days whose games make the base average of a day: never that day's own. */
export function basePeriod(code: AveragePeriod, day: string): Period {
  const length = { r1: 1, r3: 3, r6: 6, l1: 1, lq: 3, lh: 6 }[code];
  if (code.startsWith("r")) return monthsUpTo(shift(day, { days: -1 }), length);

  const month = Number(day.slice(5, 7)) - 1;
  const running = shift(`${day.slice(0, 7)}-01`, { months: -(month % length) });
  return { from: shift(running, { months: -length }), to: shift(running, { days: -1 }) };
}
