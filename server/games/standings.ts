import { baseAveragesIn, handicapsIn } from "../clubs/figures.ts";
import type { Handicap } from "../clubs/rules.ts";
import { refuse } from "../refusal.ts";
import { all, one } from "../store.ts";
import { type BowledGame, type Totals, totalsOf } from "./scoring.ts";

/** One bowler of a regular game. Order them with `ranked`, `podium` or `byLane`. */
export interface Standing extends Totals {
  entryId: number;
  clubMemberId: number;
  memberId: number | null;
  nickName: string;
  picture: string;
  /** 0 for somebody who has scores and was taken off the lanes. */
  lane: number;
  seat: number;
  /** The points that count. */
  handicap: number;
  /** The member's own handicap, 0 without one. */
  ownHandicap: number;
  shares: Handicap;
  baseAverage: number | null;
  /** One for each game of the evening. */
  games: (BowledGame & { isAllcover: boolean; isPerfect: boolean })[];
}

type Entry = Pick<
  Standing,
  "entryId" | "clubMemberId" | "memberId" | "nickName" | "picture" | "lane" | "seat" | "ownHandicap"
>;

interface Score {
  entry_id: number;
  game_no: number;
  score: number | null;
  is_allcover: number;
  is_perfect: number;
}

/** Everybody who has a lane or a score in a regular game. */
export function standingsOf(gameId: number): Standing[] {
  const game =
    one<{ club_id: number; played_on: string; game_count: number }>`
      select * from games where id = ${gameId}` ??
    refuse("모임을 찾을 수 없습니다.", { status: 404 });
  const handicaps = handicapsIn(game.club_id);
  const averages = baseAveragesIn(game.club_id, game.played_on);
  const scores = Map.groupBy(
    all<Score>`
      select scores.* from scores join game_entries on game_entries.id = entry_id
      where game_id = ${gameId}`,
    ({ entry_id }) => entry_id,
  );
  const entries = all<Entry>`
    select game_entries.id as entryId, club_member_id as clubMemberId, member_id as memberId,
      club_members.nick_name as nickName, coalesce(picture, '') as picture,
      coalesce(lane, 0) as lane, coalesce(seat, 0) as seat, coalesce(handicap, 0) as ownHandicap
    from game_entries join club_members on club_members.id = club_member_id
      left join members on members.id = member_id
    where game_id = ${gameId} and (lane is not null
      or exists (select 1 from scores where entry_id = game_entries.id and score > 0))
    order by game_entries.id`;

  return entries.flatMap((entry) => {
    const shares = handicaps.get(entry.clubMemberId);
    if (!shares) return [];
    const handicap = shares.applied;
    const baseAverage = averages.get(entry.clubMemberId)?.applied ?? null;
    const games = Array.from({ length: game.game_count }, (_, index) => {
      const row = scores.get(entry.entryId)?.find(({ game_no }) => game_no === index + 1);
      return {
        score: row?.score ?? null,
        handicap,
        isAllcover: Boolean(row?.is_allcover),
        isPerfect: Boolean(row?.is_perfect),
      };
    });
    return { ...entry, handicap, shares, baseAverage, games, ...totalsOf(games, baseAverage) };
  });
}
