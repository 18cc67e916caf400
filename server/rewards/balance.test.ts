/*
 * Runs `balance` over hand-made histories with a fixed present, so that only the dates of the rows
 * decide what has lapsed. Every row is made at noon.
 */
import { expect, test } from "vitest";

import { balance } from "./balance.ts";

const row = (made_at: string, kind: string, amount: number) => ({
  made_at: `${made_at} 12:00:00`,
  kind,
  amount,
});

// The week ends on Sunday 27 December. 45 days after 12 November is that Sunday, after 13 November
// the Monday. In the spending case the 40 take all 30 and then 10 of the 20, which leaves 10 free
// and 100 paid.
test.each([
  ["paid pins stay", [row("2026-01-01", "paid", 100)], 100, 0],
  ["free pins lapse after 45 days", [row("2026-10-01", "free", 30)], 0, 0],
  ["free pins that lapse this week are named", [row("2026-11-12", "free", 30)], 30, 30],
  ["those that lapse on Monday are not", [row("2026-11-13", "free", 30)], 30, 0],
  [
    "spending takes what lapses first, then paid pins",
    [
      row("2026-11-01", "paid", 100),
      row("2026-11-12", "free", 30),
      row("2026-12-01", "free", 20),
      row("2026-12-02", "spent", -40),
    ],
    110,
    0,
  ],
  [
    "what had lapsed before is not spent",
    [row("2026-01-01", "free", 30), row("2026-02-01", "paid", 50), row("2026-06-01", "spent", -10)],
    40,
    0,
  ],
  [
    "a charge taken back leaves the free pins alone",
    [row("2026-12-01", "paid", 50), row("2026-12-02", "free", 5), row("2026-12-03", "refund", -50)],
    5,
    0,
  ],
])("%s", (_, rows, total, lapsing) => {
  // A Saturday.
  expect(balance(rows, "2026-12-26 09:00:00")).toMatchObject({ total, lapsing });
});

// A row's id is its place in the list, so "refund:4" names the fifth row.
test("each row of free pins ends as spent, lapsed, taken back or still held", () => {
  const rows = [
    row("2026-01-01", "free", 10),
    row("2026-01-02", "free", 10),
    row("2026-01-03", "spent", -15),
    row("2026-12-01", "free", 7),
    row("2026-12-02", "free", 5),
    { ...row("2026-12-03", "refund", -5), once: "refund:4" },
    row("2026-12-04", "spent", -1),
  ].map((each, id) => ({ ...each, id }));
  const { total, ends } = balance(rows, "2026-12-26 09:00:00");
  // The 15 spent empty row 0 and take 5 of row 1, whose other 5 lapse. Row 4 is empty too, but
  // being taken back counts before being used up.
  expect(Object.fromEntries(ends)).toEqual({ 0: "use", 1: "period", 3: "yet", 4: "refund" });
  expect(total).toBe(6);
});
