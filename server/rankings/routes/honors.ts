import { z } from "zod";

import type { HonorsAnswer, HonorsRequest } from "../../../src/features/rankings/types.ts";
import { today } from "../../clock.ts";
import { type Fields, id, page, whole } from "../../fields.ts";
import { within } from "../../records/figures.ts";
import { api } from "../../routes.ts";
import { all, sql } from "../../store.ts";
import { hallOfFame } from "../honors.ts";
import { honorPeriod, honorPeriods } from "../rules.ts";

const pageLength = 20;

const filter = z.object({
  club_idx: id.optional(),
  honor: z.enum(["", "perfect", "800", "700"]).default(""),
  rYear: whole.refine((year) => year >= 1900 && year <= 2999).optional(),
  rPeriod: z.string().regex(honorPeriods).default(""),
  page,
} satisfies Fields<HonorsRequest>);

api("home/honor", { guest: true, body: filter }, ({ body }): { data: HonorsAnswer } => {
  const { club_idx, honor, rYear = Number(today().slice(0, 4)), rPeriod } = body;
  const club = club_idx ? sql`club_id = ${club_idx}` : sql`true`;
  const entries = hallOfFame(sql`${club} and ${within(honorPeriod(rYear, rPeriod))}`, {
    series: honor || undefined,
    limit: pageLength,
    offset: (body.page - 1) * pageLength,
  });

  // Years in which there was bowling: to look for honours in all of them would read every score.
  const years = all<{ year: string }>`
    select substr(played_on, 1, 4) as year from games where ${club} and played_on <= ${today()}
    union select substr(played_on, 1, 4) from practices where ${!club_idx}
    order by year desc`;

  return {
    data: {
      honor_year: years.map(({ year }) => year),
      honor_list: entries.map((entry) => ({
        member_idx: String(entry.member_id),
        picture: entry.picture,
        club_nick_name: entry.club_nick_name,
        member_name: entry.member_name,
        club_name: entry.club_name,
        honor: entry.series,
        type: String(entry.kind),
        title: entry.title,
        center_name: entry.center_name,
        game_date: entry.played_on,
        honor_score: entry.score,
        honor_game_list: entry.scores.split(",").map((score) => ({ score })),
      })),
    },
  };
});
