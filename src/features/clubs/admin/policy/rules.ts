import type { BaseAveragePeriod, HandicapPolicy } from "../../types";
import type { HandicapChange } from "./types";

/** The kinds that have one limit, in the order of their cards. */
export const CAPPED_KINDS = {
  handicapTotal: { name: "총 핸디 제한", rule: "totalLimit", min: 0, max: 30 },
  handicapFemale: { name: "여성", rule: "femaleLimit", min: 0, max: 20 },
  handicapPro: { name: "프로", rule: "proLimit", min: -20, max: 0 },
  handicapDisabledPerson: { name: "장애인", rule: "disabledPersonLimit", min: 0, max: 20 },
} as const;

export const OLDEST_START_AGE = 80;

export function withChange(policy: HandicapPolicy, change: HandicapChange): HandicapPolicy {
  if ("active" in change) return { ...policy, [change.type]: change.active };
  const rules = { ...policy.rules };
  if ("limit" in change) rules[CAPPED_KINDS[change.type].rule] = change.limit;
  else if ("seniorStartAge" in change) rules.seniorStartAge = change.seniorStartAge;
  else rules.maxSeniorScore = change.maxSeniorScore;
  return { ...policy, rules };
}

/** One point at the start age and one more for each year after it. Ages are Korean ones. */
export function seniorSteps(startAge: number, mostPoints: number, year: number) {
  const length = Math.min(mostPoints, OLDEST_START_AGE - startAge + 1);
  return Array.from({ length }, (_, index) => ({
    age: startAge + index,
    born: String(year - (startAge + index) + 1).slice(-2),
    points: index + 1,
    /** It holds for everybody older, too. */
    isLast: index + 1 === mostPoints,
  }));
}

export const PERIODS: readonly { code: BaseAveragePeriod; label: string }[] = [
  { code: "r1", label: "최근 1개월" },
  { code: "r3", label: "최근 3개월" },
  { code: "r6", label: "최근 6개월" },
  { code: "l1", label: "지난 월" },
  { code: "lq", label: "지난 분기" },
  { code: "lh", label: "지난 반기" },
];

export const getPeriodLabel = (period: string) =>
  PERIODS.find(({ code }) => code === period)?.label ?? "";

/** A leading point is let through, and dropped when saving. */
export const isHandicapText = (text: string) => /^[.-]?\d{0,2}$/.test(text);

export const isAverageText = (text: string) => /^[\d.]*$/.test(text);
