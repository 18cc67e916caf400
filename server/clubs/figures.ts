import { z } from "zod";

import type { ClubId } from "../../src/features/clubs/types.ts";
import { today } from "../clock.ts";
import { type Fields, id } from "../fields.ts";
import { kinds, within } from "../records/figures.ts";
import type { Bowler } from "../records/rules.ts";
import { refuse } from "../refusal.ts";
import { all, one, sql } from "../store.ts";
import {
  type AveragePeriod,
  basePeriod,
  type Handicap,
  type HandicapPolicy,
  policyHandicap,
  type Include,
} from "./rules.ts";

export interface Club extends HandicapPolicy {
  id: number;
  name: string;
  intro: string;
  symbol: string;
  center_id: number | null;
  /** JSON: ids of the club categories. */
  categories: string;
  is_age_shown: number;
  is_official: number;
  include: Include;
  avr_period: AveragePeriod;
  avr_games: number;
}

/** How requests to the `api` host name a club. */
export const ofClub = z.object({ club_idx: id } satisfies Fields<ClubId>);

/** A club, closed or not: its games remain in the members' records. */
const anyClub = (clubId: number): Club & { deleted_at: string | null } =>
  one<Club & { deleted_at: string | null }>`select * from clubs where id = ${clubId}` ??
  refuse("클럽을 찾을 수 없습니다.", { status: 404 });

export function clubOf(clubId: number): Club {
  const club = anyClub(clubId);
  return club.deleted_at ? refuse("폐쇄된 클럽입니다.", { status: 404 }) : club;
}

/** Everybody's handicap in a club by today's policy, by the id in `club_members`. */
export function handicapsIn(clubId: number): Map<number, Handicap> {
  const policy = anyClub(clubId);
  const members = all<Bowler & { id: number; own: number }>`
    select club_members.id, coalesce(handicap, 0) as own,
      coalesce(members.gender = 'female', club_members.is_female, 0) as is_female,
      coalesce(club_members.is_pro, members.is_pro, 0) as is_pro,
      coalesce(club_members.is_disabled, members.is_disabled, 0) as is_disabled,
      coalesce(members.birth, club_members.birth, '') as birth
    from club_members left join members on members.id = member_id
    where club_id = ${clubId}`;
  const year = Number(today().slice(0, 4));
  return new Map(
    members.map(({ id, own, ...bowler }) => [id, policyHandicap(policy, bowler, own, year)]),
  );
}

interface BaseAverage {
  /** What the club's policy gives; null without enough games. */
  club: number | null;
  /** What counts: the member's own base average, else the club's. */
  applied: number | null;
}

/** Everybody's base average in a club as it stood on a day, by the id in `club_members`. */
export function baseAveragesIn(clubId: number, day = today()): Map<number, BaseAverage> {
  const { avr_period, avr_games } = anyClub(clubId);
  const games = sql`
    club_id = ${clubId} and kind = ${kinds.regular} and ${within(basePeriod(avr_period, day))}`;
  const members = all<{ id: number; own: number | null; club: number | null }>`
    select club_members.id, club_members.average as own, computed.average as club
    from club_members left join (
      select club_member_id, round(avg(score), 1) as average from bowled where ${games}
      group by club_member_id having count(*) >= ${avr_games}
    ) as computed on computed.club_member_id = club_members.id
    where club_id = ${clubId}`;
  return new Map(members.map(({ id, own, club }) => [id, { club, applied: own || club }]));
}
