/*
 * Checks averageOver for each period against a fixed clock and made-up records: the average, the
 * number of daily points, and the first and last day.
 */
import dayjs from "dayjs";
import { expect, test } from "vitest";

import type { MyRecordChart } from "../types";
import { averageOver, periods } from "./periods";

/**
 * Fixed, so that the month lengths, and with them the expected counts, do not shift with the day
 * of the run.
 */
const now = new Date("2024-03-15T20:00");
const entry = (avr: number) => ({ record_graph: { avr, game_count: 3 } });

/**
 * 400 days, oldest first and ending today, are more than the 366 that the longest period needs.
 * There is deliberately no "6months" entry, which the fourth case relies on.
 */
const records: MyRecordChart = {
  aMyAverGridYear: Array.from({ length: 400 }, (_, index) => ({
    avr: "180",
    date: dayjs(now)
      .subtract(399 - index, "day")
      .format("YYYY-MM-DD"),
  })),
  "7days": entry(201.5),
  "1months": entry(190),
  "3months": entry(185),
  "12months": entry(180),
};

test.each([
  ["a week", 0, 201.5, 7, "2024-03-09"],
  ["a month with a leap day", 1, 190, 29, "2024-02-16"],
  ["three months", 2, 185, 91, "2023-12-16"],
  ["a period that the server knows nothing of", 3, 0, 1, "2024-03-15"],
  ["a year", 4, 180, 366, "2023-03-16"],
])("%s up to today", (_, index, average, days, first) => {
  // The default and the check below it satisfy the compiler, for which an array element may be
  // undefined.
  const [period = periods[0]] = periods.slice(index);
  if (!period) throw new Error("no such period");
  const found = averageOver(period, records, now);
  expect(found.average).toBe(average);
  expect(found.points).toHaveLength(days);
  expect(found.points[0]?.date).toBe(first);
  expect(found.points.at(-1)?.date).toBe("2024-03-15");
});
