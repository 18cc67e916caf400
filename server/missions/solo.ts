import { randomInt } from "node:crypto";

import type { Member } from "../auth/members.ts";
import { productHandicap } from "../records/rules.ts";
import { payPins } from "../rewards/pins.ts";
import { all, insert, one, run, sql, update } from "../store.ts";
import { isAnnounced, type Mission } from "./missions.ts";

export const gamesPerEntry = 3;

export const soloHandicap = (member: Member, day: string) =>
  productHandicap({ ...member, is_female: Number(member.gender === "female") }, day);

/** A row of a contest's `prizes`. Rows for ranks stand in the order of their ranks. */
export interface SoloPrize {
  /** The last rank that wins it. Without one it is for the most entries, and handed over in person. */
  upTo?: number;
  /** Secret until the announcement, where it has a grade. */
  name: string;
  grade?: "gold" | "silver" | "bronze";
  pins?: number;
}

export const prizesOf = (mission: Mission) => JSON.parse(mission.prizes) as SoloPrize[];

export const prizeFor = (prizes: SoloPrize[], { prize_rank }: RankedEntry) =>
  prizes.find(({ upTo = 0 }) => prize_rank !== null && prize_rank <= upTo);

export interface RankedEntry {
  id: number;
  member_id: number;
  name: string;
  picture: string;
  made_at: string;
  prize: string | null;
  coupon: string | null;
  handicap: number;
  scores: string;
  sum: number;
  high_low: number;
  rank: number;
  /** The place among those who can win; null for a member who had left by the announcement. */
  prize_rank: number | null;
  sequence: number;
}

/** By the total with handicap, then the smaller high-low, then the earlier entry. */
const bestFirst = sql`sum + ${gamesPerEntry} * handicap desc, high_low, id`;

export const rankedEntries = (missionId: number) => sql`(
  select *,
    row_number() over (order by ${bestFirst}) as rank,
    iif(is_gone, null, row_number() over (partition by is_gone order by ${bestFirst})) as prize_rank,
    row_number() over (partition by member_id order by id) as sequence
  from (
    select entry.id, entry.member_id, made_at, prize, coupon, solo_entries.handicap,
      iif(deleted_at is null, name, '탈퇴한 회원') as name,
      iif(deleted_at is null, picture, '') as picture,
      coalesce(deleted_at <= coalesce(announce_at, ends_at), 0) as is_gone,
      group_concat(score, ',' order by saved_at, practice_id, game_no) as scores,
      sum(score) as sum, max(score) - min(score) as high_low
    from mission_entries entry
    join missions on missions.id = entry.mission_id
    join members on members.id = entry.member_id
    join solo_entries on solo_entries.entry_id = entry.id
    join solo_games on solo_games.entry_id = entry.id
    join scores on scores.id = score_id
    join practices on practices.id = practice_id
    where entry.mission_id = ${missionId} and solo_games.mission_id = ${missionId}
    group by entry.id))`;

/** The practice games that a member registered during a contest, the latest first. */
export const contestGames = (mission: Mission, memberId: number) => sql`
  select scores.id, score, saved_at as regdate, coalesce(centers.name, '') as center,
    exists (select 1 from solo_games where mission_id = ${mission.id} and score_id = scores.id)
      as isRecorded
  from scores
  join practices on practices.id = practice_id
  left join centers on centers.id = center_id
  where practices.member_id = ${memberId} and score > 0
    and saved_at between ${mission.starts_at} and ${mission.ends_at}
  order by saved_at desc, practice_id desc, game_no desc`;

export function attachGames(
  entry: { id: number; missionId: number; handicap: number },
  scoreIds: number[],
): void {
  insert("solo_entries", { entry_id: entry.id, handicap: entry.handicap });
  for (const score_id of scoreIds)
    insert("solo_games", { mission_id: entry.missionId, score_id, entry_id: entry.id });
}

/** Writes the prizes into the winning entries, and returns those. */
export function awardPrizes(mission: Mission) {
  const prizes = prizesOf(mission);
  return all<RankedEntry>`select * from ${rankedEntries(mission.id)}`.flatMap((entry) => {
    const prize = prizeFor(prizes, entry);
    if (!prize) return [];
    update("mission_entries", entry.id, { prize: prize.name });
    if (!prize.pins)
      run`update solo_entries set coupon = ${newCoupon()} where entry_id = ${entry.id}`;
    return [{ entry, prize }];
  });
}

const newCoupon = () => Array.from({ length: 3 }, () => randomInt(1000, 10_000)).join("-");

/** The first call after the announcement awards the prizes and pays those that are pins. */
export function settleContest(mission: Mission): void {
  if (!isAnnounced(mission)) return;
  if (one`select 1 from mission_entries where mission_id = ${mission.id} and prize is not null`)
    return;
  for (const { entry, prize } of awardPrizes(mission))
    payPins(entry.member_id, {
      amount: prize.pins ?? 0,
      title: `${mission.title} ${entry.rank}위`,
      once: `solo:${entry.id}`,
    });
}
