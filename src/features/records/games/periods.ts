/*
 * Defines the periods the chart offers and extracts the figures for one of them from the server's
 * answer.
 */
import dayjs from "dayjs";

import type { MyRecordChart, PeriodUnit } from "../types";

export interface Period {
  /**
   * unit and value form the key into the records and the length of the period; the label fields
   * are separate, as 12 months are shown as 1 year.
   */
  unit: PeriodUnit;
  value: number;
  labelValue: number;
  labelUnit: string;
}

export const periods: readonly Period[] = [
  { unit: "days", value: 7, labelValue: 1, labelUnit: "주일" },
  { unit: "months", value: 1, labelValue: 1, labelUnit: "개월" },
  { unit: "months", value: 3, labelValue: 3, labelUnit: "개월" },
  { unit: "months", value: 6, labelValue: 6, labelUnit: "개월" },
  { unit: "months", value: 12, labelValue: 1, labelUnit: "년" },
];

/** What the chart tells of a period that ends now: the average, the games, and a point a day. */
export function averageOver({ unit, value }: Period, records: MyRecordChart, now: Date) {
  const today = dayjs(now);
  // For example "7days" or "12months".
  const entry = records[`${value}${unit}`];
  if (!entry) {
    return { average: 0, count: 0, points: [{ avr: "0", date: today.format("YYYY-MM-DD") }] };
  }
  const { avr, game_count } = entry.record_graph;
  // Counts calendar days, so a month back from 15 March 2024 gives 29. Taking that many from the
  // end works because the list has one entry per day, oldest first; a shorter list is returned
  // whole.
  const days = today.diff(today.subtract(value, unit), "day");
  return {
    average: Number(avr) || 0,
    count: Number(game_count) || 0,
    points: (records.aMyAverGridYear ?? []).slice(-days),
  };
}
