/*
 * Decides who belongs to a game and gathers what the app shows of them. `isInvitedTo` is the
 * shared rule: `requirePlaceable` checks a line-up against it, and `gameMembers` falls back on it
 * when its caller passes no condition of its own. Both also allow for people who have left the
 * club: the first accepts whoever has an entry in the game, the second takes a wider condition
 * from its caller. Nothing is written here.
 */
import type { GameMember } from "../../src/features/meetups/types.ts";
import { today } from "../clock.ts";
import { baseAveragesIn, handicapsIn } from "../clubs/figures.ts";
import { isCounted } from "../clubs/members.ts";
import { levels } from "../clubs/rules.ts";
import { within } from "../records/figures.ts";
import { monthsUpTo } from "../records/rules.ts";
import { refuse } from "../refusal.ts";
import { toFlag } from "../serializers.ts";
import { all, type Sql, sql } from "../store.ts";
import type { Choice } from "./attendance.ts";
import type { Game } from "./games.ts";

/** A condition on `club_members`: whom the club counts, and the guests of this game. */
export const isInvitedTo = (game: Game): Sql =>
  sql`(${isCounted} or (level = ${levels.guest} and guest_of = ${game.id}))`;

/** Refuses a line-up with somebody twice, or with a stranger. Who has left the club since may stay. */
export function requirePlaceable(game: Game, bowlers: number[]): void {
  // A set drops repeats, so 7, 7, 9 has size 2 against length 3. This has to come before the
  // query, which finds a repeated id once and would make the count below misleading.
  if (new Set(bowlers).size < bowlers.length) refuse("한 선수를 두 번 배치할 수 없습니다.");
  const placeable = all`
    select 1 from club_members
    where club_id = ${game.club_id} and id in (select value from json_each(${bowlers}))
      and (${isInvitedTo(game)}
        or id in (select club_member_id from game_entries where game_id = ${game.id}))`;
  // The query gives one row per id it accepts: three bowlers with one from another club give two
  // rows, and the line-up is refused. An empty line-up passes both checks.
  if (placeable.length < bowlers.length) refuse("클럽 회원이 아닌 선수가 있습니다.");
}

/**
 * One row of the query in `gameMembers`. The left joins leave nulls: `name` and `picture` for a
 * guest without an account, `choice` and `chosen_at` for whoever has no entry, `recent_average`
 * for whoever has no scores in the period.
 */
interface Row {
  id: number;
  member_id: number | null;
  level: number;
  nick_name: string;
  name: string | null;
  picture: string | null;
  handicap: number | null;
  average: number | null;
  recent_average: number | null;
  is_female: number | null;
  is_disabled: number | null;
  is_pro: number | null;
  choice: Choice | null;
  chosen_at: string | null;
}

/**
 * People of a game as the `api` host shows them, by their id in `club_members`, in the order of their
 * nicknames. `which` is a condition on `club_members` and `game_entries`.
 */
export function gameMembers(
  game: Game,
  viewerId: number,
  which = isInvitedTo(game),
): Map<number, GameMember> {
  // Both are read once for the whole club and looked up by `club_members` id below, which spares a
  // query per person. The base averages go by the day of the game, the recent average by today.
  const handicaps = handicapsIn(game.club_id);
  const averages = baseAveragesIn(game.club_id, game.played_on);
  // The game's id belongs in the join's `on`: in the `where` it would drop everybody without an
  // entry. The parentheses around `which` keep an `or` inside it from reaching people of other
  // clubs.
  const rows = all<Row>`
    select club_members.id, club_members.member_id, level, club_members.nick_name, members.name,
      members.picture, handicap, average, choice, chosen_at,
      coalesce(members.gender = 'female', club_members.is_female) as is_female,
      coalesce(club_members.is_disabled, members.is_disabled) as is_disabled,
      coalesce(club_members.is_pro, members.is_pro) as is_pro, recent_average
    from club_members left join members on members.id = club_members.member_id
      left join game_entries on club_member_id = club_members.id and game_id = ${game.id}
      left join (
        select club_member_id as bowler_id, round(avg(score), 1) as recent_average from bowled
        where club_id = ${game.club_id} and ${within(monthsUpTo(today(), 3))} group by 1
      ) on bowler_id = club_members.id
    where club_id = ${game.club_id} and (${which})
    order by club_members.nick_name, club_members.id`;
  // A `Map` keeps the order of insertion, so its `values()` follow the nicknames while `get` finds
  // a person by id. Whoever has no entry reads as undecided, "W".
  return new Map(
    rows.map((row) => [
      row.id,
      {
        clubmb_idx: String(row.id),
        member_idx: row.member_id ? String(row.member_id) : null,
        club_nick_name: row.nick_name,
        member_name: row.level === levels.guest ? "게스트" : (row.name ?? row.nick_name),
        picture: row.picture ?? "",
        level_code: String(row.level),
        choice: row.choice ?? "W",
        reg_date: row.chosen_at,
        is_me: toFlag(row.member_id === viewerId),
        member_handi: row.handicap ?? 0,
        club_member_handi: handicaps.get(row.id)?.club ?? 0,
        member_aver: row.average ?? 0,
        // Left out when there is none: phones read an empty one as 0.
        club_member_avr: averages.get(row.id)?.club ?? undefined,
        aver: row.recent_average ?? 0,
        is_female: toFlag(row.is_female),
        is_disabled_person: toFlag(row.is_disabled),
        is_senior: toFlag(Boolean(handicaps.get(row.id)?.senior)),
        player_type: row.is_pro ? "P" : "A",
      },
    ]),
  );
}
