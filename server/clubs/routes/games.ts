import { z } from "zod";

import type { ClubYears, GameScheduleItem } from "../../../src/features/clubs/types.ts";
import { today } from "../../clock.ts";
import { id, page } from "../../fields.ts";
import { gameRows } from "../../games/serializers.ts";
import { apiv2 } from "../../routes.ts";
import { limitTo } from "../../serializers.ts";
import { all, sql } from "../../store.ts";
import { clubOf } from "../figures.ts";

const recent = { mostComing: 5, least: 3 };

apiv2.get("clubs/:clubId/games/years", { guest: true }, ({ params }): ClubYears => {
  // The first is the one to show: a game planned for January must not hide this year's.
  const years = all<{ year: number }>`
    select distinct cast(substr(played_on, 1, 4) as integer) as year from games
    where club_id = ${clubOf(params.clubId).id}
    order by year = ${Number(today().slice(0, 4))} desc, year desc`;
  return years.map(({ year }) => year);
});

const filter = z.object({ page, year: id, type: z.enum(["1", "2"]).transform(Number).optional() });

apiv2.get(
  "clubs/:clubId/games",
  { guest: true, query: filter },
  ({ params, query, member }): GameScheduleItem[] =>
    gameRows(
      sql`club_id = ${clubOf(params.clubId).id}
        and played_on between ${`${query.year}-01-01`} and ${`${query.year}-12-31`}
        ${query.type ? sql`and type = ${query.type}` : sql``}`,
      member?.id,
      limitTo(query.page),
    ),
);

/** The next games, soonest first; where those are few, the latest past ones follow. */
apiv2.get(
  "clubs/:clubId/games/recent",
  { guest: true },
  ({ params, member }): GameScheduleItem[] => {
    const club = sql`club_id = ${clubOf(params.clubId).id}`;
    const coming = gameRows(sql`${club} and played_on >= ${today()}`, member?.id)
      .reverse()
      .slice(0, recent.mostComing);
    const missing = Math.max(0, recent.least - coming.length);
    return [
      ...coming,
      ...gameRows(sql`${club} and played_on < ${today()}`, member?.id, sql`limit ${missing}`),
    ];
  },
);
