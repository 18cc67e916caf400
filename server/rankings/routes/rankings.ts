import { z } from "zod";

import type { FriendRankingAnswer } from "../../../src/core/friends/types.ts";
import type {
  RankingListAnswer,
  RankingListRequest,
  RankingRow,
  RankingSearch,
} from "../../../src/features/rankings/types.ts";
import { levels } from "../../clubs/rules.ts";
import { type Fields, page, typed } from "../../fields.ts";
import { api, ranking } from "../../routes.ts";
import { toFlag } from "../../serializers.ts";
import { all, type Sql, sql } from "../../store.ts";
import type { Placing } from "../rules.ts";
import { clubStandings, memberStandings } from "../standings.ts";

const pageLength = 30;
const mostFound = 100;

const figuresOf = (row: Placing & { average: number; games: number }) => ({
  ranking: row.place,
  rankingInc: row.change,
  percent: row.percent,
  average: row.average,
  game_count: row.games,
});

const ownMark = (isOwn: boolean) => (isOwn ? { is_me: "T" as const } : {});

const memberRows = (condition: Sql, viewerId?: number) =>
  memberStandings(condition).map((row) => ({
    member_idx: String(row.id),
    nick_name: row.nick_name,
    member_name: row.name,
    picture: row.picture,
    tier: row.tier,
    gender: row.gender,
    ...figuresOf(row),
    ...ownMark(row.id === viewerId),
  }));

function clubRows(condition: Sql, viewerId?: number): RankingRow[] {
  const own = all<{ club_id: number }>`
    select club_id from club_members where member_id = ${viewerId} and level >= ${levels.associate}`;
  return clubStandings(condition).map((row) => ({
    club_idx: String(row.id),
    club_name: row.name,
    symbol: row.symbol,
    moim_count: row.meetings,
    club_member_count: row.members,
    ...figuresOf(row),
    ...ownMark(own.some(({ club_id }) => club_id === row.id)),
  }));
}

/** The member and those whom the member follows. */
api("ranking/follow", {}, ({ member }): { data: FriendRankingAnswer } => {
  const friends = sql`
    id = ${member.id} or id in (select target_id from follows where member_id = ${member.id})`;
  const rows = memberRows(friends, member.id);
  return { data: { ranking_list: rows.map((row) => ({ ...row, is_me: toFlag(row.is_me) })) } };
});

const type = z.enum(["P", "C"]);

const filter = z.object({
  type,
  location: typed(10),
  gender: z.enum(["all", "male", "female"]).default("all"),
  page,
} satisfies Fields<RankingListRequest>);

/** Places are those within the region and gender asked for; own rows come only where they belong. */
ranking(
  "ranking/list",
  { guest: true, body: filter },
  ({ body, member }): { data: RankingListAnswer } => {
    const region = sql`${body.location} in ('전국', sido)`;
    const rows: RankingRow[] =
      body.type === "P"
        ? memberRows(sql`${region} and ${body.gender} in ('all', gender)`, member?.id)
        : clubRows(region, member?.id);
    const own = rows.filter(({ is_me }) => is_me);
    const start = (body.page - 1) * pageLength;

    return {
      data: {
        ranking_list: rows.filter((row) => row.ranking).slice(start, start + pageLength),
        my_ranking: body.type === "P" ? (own[0] ?? null) : null,
        my_club_ranking: body.type === "C" && member ? own : null,
      },
    };
  },
);

/** Finds those who have a place, and tells the one in the whole country. */
ranking(
  "ranking/search",
  { guest: true, body: z.object({ type, keyword: typed(50) } satisfies Fields<RankingSearch>) },
  ({ body, member }): { data: RankingRow[] } => {
    const keyword = body.keyword.toLowerCase();
    if (!keyword) return { data: [] };
    const rows: RankingRow[] = (body.type === "P" ? memberRows : clubRows)(sql`true`, member?.id);
    const isFound = ({ nick_name, member_name, club_name }: RankingRow) =>
      [nick_name, member_name, club_name].some((name) => name?.toLowerCase().includes(keyword));
    return { data: rows.filter((row) => row.ranking && isFound(row)).slice(0, mostFound) };
  },
);
