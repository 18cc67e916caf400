/*
 * Serves a club's leaderboard and the years in which it has results. Both routes get their
 * condition on the bowled rows from leaderboardGames, which checks the reader's membership before
 * it returns one, so the query cannot be built without the check. The leaderboard then sums up the
 * scores per member, joins the names and cuts out a page.
 */
import { z } from "zod";

import type { ClubRecordRow } from "../../../src/features/clubs/records/types.ts";
import type { ClubYears } from "../../../src/features/clubs/types.ts";
import { flag, id, page } from "../../fields.ts";
import { kinds, within } from "../../records/figures.ts";
import { apiv2 } from "../../routes.ts";
import { paged } from "../../serializers.ts";
import { all, sql } from "../../store.ts";
import { clubOf } from "../figures.ts";
import { isCounted, requireLevel } from "../members.ts";
import { levels } from "../rules.ts";

/** The games that count on a club's leaderboard, which only its members may read. */
function leaderboardGames(clubId: number, memberId: number) {
  requireLevel(clubOf(clubId).id, memberId, levels.associate);
  return sql`club_id = ${clubId} and kind = ${kinds.regular}`;
}

apiv2.get("clubs/:clubId/records/years", {}, ({ params, member }): ClubYears =>
  all<{ year: number }>`
    select distinct cast(substr(played_on, 1, 4) as integer) as year from bowled
    where ${leaderboardGames(params.clubId, member.id)} order by year desc`.map(({ year }) => year),
);

const month = z.string().regex(/^\d{4}-(0[1-9]|1[0-2])$/);

/**
 * Either end of the period may be left out: the defaults then leave that side open.
 */
const filter = z.object({
  page,
  startedAt: month.default("0000-01"),
  endedAt: month.default("9999-12"),
  orderBy: z.enum(["average", "sum", "gameCount", "moimCount"]).default("average"),
  isTotal: flag.default(false),
  limit: id.pipe(z.number().max(100)).default(20),
});

/**
 * A column cannot be passed as a bound value, so orderBy picks one of these fixed fragments. The
 * average sorts by the unrounded figure: 180.04 ranks above 180.01 though both show as 180.0.
 */
const orders = {
  average: sql`exact`,
  sum: sql`sum`,
  gameCount: sql`gameCount`,
  moimCount: sql`moimCount`,
};

apiv2.get(
  "clubs/:clubId/records",
  { query: filter },
  ({ params, query, member }): ClubRecordRow[] => {
    const games = leaderboardGames(params.clubId, member.id);
    // Day 31 serves for each month: 2026-02-31 is no date, but as text it sorts after 2026-02-28.
    const period = query.isTotal
      ? sql`true`
      : within({ from: `${query.startedAt}-01`, to: `${query.endedAt}-31` });
    // Three scores in one game give a gameCount of 3 and a moimCount of 1. The left join keeps
    // members without an account. The id as last sort key settles ties, without which equal rows
    // could change places between pages.
    return paged<ClubRecordRow>(
      sql`
      select club_members.id as clubMemberId, picture, club_members.nick_name as clubNickName,
        round(exact, 1) as average, sum, gameCount, moimCount
      from (
        select club_member_id, avg(score) as exact, sum(score) as sum, count(*) as gameCount,
          count(distinct game_id) as moimCount
        from bowled where ${games} and ${period} group by club_member_id
      ) join club_members on club_members.id = club_member_id
        left join members on members.id = member_id
      where ${isCounted}
      order by ${orders[query.orderBy]} desc, exact desc, club_members.id`,
      query.page,
      query.limit,
    );
  },
);
