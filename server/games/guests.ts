import { type ClubMember, requireLevel } from "../clubs/members.ts";
import { levels } from "../clubs/rules.ts";
import { forbid, refuse } from "../refusal.ts";
import { one, run, sql } from "../store.ts";

/** Whoever may place a game's bowlers may bring guests: managers, its owner, a meetup's attendees. */
export function requireGuestHost(clubId: number, gameId: number, memberId: number): ClubMember {
  const own = requireLevel(clubId, memberId, levels.associate);
  const game =
    one<{ is_host: number }>`
      select owner_id = ${own.id} or (type = 2 and exists (
        select 1 from game_entries
        where game_id = games.id and club_member_id = ${own.id} and choice = 'T')) as is_host
      from games where id = ${gameId} and club_id = ${clubId}` ??
    refuse("모임을 찾을 수 없습니다.", { status: 404 });
  return game.is_host || own.level >= levels.manager ? own : forbid("권한이 없습니다.");
}

/** A guest who is taken off a game leaves no seat or team behind, except where they have a score. */
export function removeGuestEntry(gameId: number, clubMemberId: number): void {
  const entry = sql`game_id = ${gameId} and club_member_id = ${clubMemberId}`;
  run`
    delete from scores
    where entry_id in (select id from game_entries where ${entry}) and not coalesce(score, 0)`;
  run`
    delete from game_entries
    where ${entry} and not exists (select 1 from scores where entry_id = game_entries.id)`;
}
