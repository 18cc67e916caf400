import type { FriendRankingAnswer } from "../../src/core/friends/types.ts";
import { shift, today } from "../clock.ts";
import { toFlag, person } from "../serializers.ts";
import { type Average, rankingAverage, rounded } from "../records/figures.ts";
import { fewestGames, tierOf } from "../records/rules.ts";
import { api } from "../routes.ts";
import { all } from "../store.ts";

interface Ranked extends Average {
  id: number;
  /** Equal averages share a place; none with too few games. */
  place: number | null;
}

/** The members placed among themselves, as the rankings stood on a day; those without a place last. */
function rankMembers(ids: number[], day: string): Ranked[] {
  const rows = ids
    .map((id) => ({ id, ...rankingAverage(id, day) }))
    .sort((a, b) => b.average - a.average);
  const ranked = rows.filter(({ games }) => games >= fewestGames);
  return [
    ...ranked.map((row) => ({
      ...row,
      place: 1 + ranked.findIndex(({ average }) => average === row.average),
    })),
    ...rows.filter(({ games }) => games < fewestGames).map((row) => ({ ...row, place: null })),
  ];
}

/** The member and those whom the member follows. */
api("ranking/follow", {}, ({ member }): { data: FriendRankingAnswer } => {
  const ids = all<{ id: number }>`
    select id from members where deleted_at is null and (id = ${member.id} or id in (
      select target_id from follows where member_id = ${member.id}))`.map(({ id }) => id);
  const before = new Map(
    rankMembers(ids, shift(today(), { days: -1 })).map((row) => [row.id, row]),
  );

  const ranking_list = rankMembers(ids, today()).map((row) => {
    const earlier = before.get(row.id)?.place;
    return {
      ...person(row.id, member.id),
      tier: tierOf(row) ?? "",
      average: rounded(row.average),
      game_count: row.games,
      ranking: row.place,
      rankingInc: row.place && earlier ? earlier - row.place : null,
      is_me: toFlag(row.id === member.id),
    };
  });
  return { data: { ranking_list } };
});
