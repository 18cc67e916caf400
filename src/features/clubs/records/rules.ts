/*
 * Holds the periods, columns and number wording that the leaderboard's parts share. The order of
 * `columns` places the chips and the card's pill, so it must match the order of the card's cells.
 */
import { KrCurrency, twoDigits } from "@/core/utils/format";

import type { ClubRecordOrder } from "./types";

export interface ClubRecordPeriod {
  value: string;
  label: string;
  months: [first: number, last: number];
}

/**
 * Values are compared exactly, capitals included. Single months have two digits, so "07" is July
 * and "7" matches nothing.
 */
export const periods: ClubRecordPeriod[] = [
  { value: "", label: "전체", months: [1, 12] },
  { value: "1q", label: "1분기", months: [1, 3] },
  { value: "2q", label: "2분기", months: [4, 6] },
  { value: "3q", label: "3분기", months: [7, 9] },
  { value: "4q", label: "4분기", months: [10, 12] },
  { value: "PQ", label: "상반기", months: [1, 6] },
  { value: "LQ", label: "하반기", months: [7, 12] },
  ...Array.from({ length: 12 }, (_, index): ClubRecordPeriod => {
    const month = index + 1;
    return { value: twoDigits(month), label: `${month}월`, months: [month, month] };
  }),
];

/** The first and last month of a period, as "YYYY-MM"; none without a year. */
export function monthsOf(year: number | undefined, period: string) {
  if (year === undefined) return {};
  // An unknown period counts as the whole year. For 2024 and "2q" the months are 4 and 6, which
  // gives "2024-04" and "2024-06".
  const [first, last] = periods.find(({ value }) => value === period)?.months ?? [1, 12];
  return { startedAt: `${year}-${twoDigits(first)}`, endedAt: `${year}-${twoDigits(last)}` };
}

/** The value columns from left to right. */
export const columns: { key: ClubRecordOrder; label: string }[] = [
  { key: "average", label: "에버" },
  { key: "sum", label: "총핀" },
  { key: "gameCount", label: "게임수" },
  { key: "moimCount", label: "모임" },
];

export const isLargeSum = (sum: number) => sum >= 10_000;

/** Total pins; summarised, 19,999 reads "1.9 만". */
export function formatSum(sum: number, isShort: boolean): string {
  if (!isShort || !isLargeSum(sum)) return KrCurrency(sum);
  // For 12,345,678 the first part is 1,234; dividing by 1,000 gives 12,345, whose last digit 5 is
  // the decimal.
  return `${KrCurrency(Math.floor(sum / 10_000))}.${Math.floor(sum / 1000) % 10} 만`;
}
