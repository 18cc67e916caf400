/*
 * Turns a filter into one SQL condition on a member's games, has chartOf compute the figures, and
 * reshapes them for the answer. A second route serves the page that draws them.
 */
import { z } from "zod";

import type {
  ChartAnswer,
  ChartRequest,
  MyRecordChart,
} from "../../../src/features/records/types.ts";
import { type Fields, id } from "../../fields.ts";
import { sendPage } from "../../http/pages.ts";
import { api, web } from "../../routes.ts";
import { sql } from "../../store.ts";
import { chartOf, kinds } from "../figures.ts";
import { ownerOf } from "../owner.ts";

/**
 * "true" leaves the joined condition valid without narrowing it. F takes in regular games and
 * meetups alike, so T and F together make up A.
 */
const conditions = {
  A: sql`true`,
  T: sql`kind = ${kinds.practice}`,
  F: sql`kind <> ${kinds.practice}`,
};

const filter = z.object({
  ot_mb_idx: id.optional(),
  isPractice: z.enum(["A", "T", "F"]),
  club_idx: id.nullish(),
} satisfies Fields<ChartRequest>);

/** How a member's average moved over the last year, and what each period of the chart comes to. */
api("my/record", { guest: true, body: filter }, ({ body, member }): { data: ChartAnswer } => {
  const memberId = ownerOf(body.ot_mb_idx, member);
  const club = body.club_idx ? sql`club_id = ${body.club_idx}` : sql`true`;
  const { grid, periods } = chartOf(
    sql`member_id = ${memberId} and ${conditions[body.isPractice]} and ${club}`,
  );
  // One point a day, with its average as text; the periods below carry numbers. On 2025-12-26 the
  // points run from 2024-12-27 to that day, 365 in all.
  const my_record: MyRecordChart = {
    aMyAverGridYear: grid.map(({ date, average }) => ({ avr: String(average), date })),
  };
  for (const period of ["7days", "1months", "3months", "6months", "12months"] as const) {
    const { average, games } = periods[period];
    my_record[period] = { record_graph: { avr: average, game_count: games } };
  }
  return { data: { my_record } };
});

const chartPage = new URL("../pages/chart.html", import.meta.url);

/** Draws what the app posts to it. */
web.get("webview/chart", ({ response }) => sendPage(response, chartPage));
