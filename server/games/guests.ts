import { type ClubMember, requireLevel } from "../clubs/members.ts";
import { levels } from "../clubs/rules.ts";
import { forbid, refuse } from "../refusal.ts";
import { one, run } from "../store.ts";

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

/** A guest who is taken off a game leaves no seat, team or score behind. */
export function removeGuestEntry(gameId: number, clubMemberId: number): void {
  run`delete from game_entries where game_id = ${gameId} and club_member_id = ${clubMemberId}`;
}
