import { now, today } from "../clock.ts";
import { refuse } from "../refusal.ts";
import { one, run } from "../store.ts";
import type { Game } from "./games.ts";
import { isInvitedTo } from "./members.ts";

export type Choice = "T" | "F" | "W";

/** The attendance limit that means "no limit". */
const unlimited = 999;

/**
 * Every answer to a game, whoever gives it, comes through here: somebody comes (T), does not (F) or
 * is undecided again (W). Gives the id of the entry. The time moves only with the choice.
 */
export function answerGame(gameId: number, clubMemberId: number, choice: Choice): number {
  const before = one<{ id: number; choice: Choice }>`
    select id, choice from game_entries
    where game_id = ${gameId} and club_member_id = ${clubMemberId}`;
  if (before?.choice === choice) return before.id;

  if (choice === "T" && isFull(gameId)) refuse("참석 인원이 모두 찼습니다.");
  const entry = one<{ id: number }>`
    insert into game_entries (game_id, club_member_id, choice, chosen_at)
    values (${gameId}, ${clubMemberId}, ${choice}, ${now()})
    on conflict do update set choice = excluded.choice, chosen_at = excluded.chosen_at
    returning id`;
  return entry?.id ?? refuse("모임을 찾을 수 없습니다.", { status: 404 });
}

/** The entry of somebody who is placed in a game. Their answer stays as it is. */
export function entryOf(gameId: number, clubMemberId: number): number {
  const entry = one<{ id: number }>`
    select id from game_entries where game_id = ${gameId} and club_member_id = ${clubMemberId}`;
  return entry?.id ?? answerGame(gameId, clubMemberId, "W");
}

/** Whoever comes back to a club answers its coming games anew: the old place may have been taken. */
export function forgetAnswers(clubMemberId: number): void {
  run`
    update game_entries set choice = 'W', chosen_at = ${now()}
    where club_member_id = ${clubMemberId} and choice <> 'W'
      and game_id in (select id from games where played_on >= ${today()} and state <> 'final')`;
}

function isFull(gameId: number): boolean {
  const game = one<Game>`select * from games where id = ${gameId}`;
  if (!game || game.member_limit === unlimited) return false;
  // Whoever has left the club since keeps the answer, but no place.
  const coming = one<{ count: number }>`
    select count(*) as count
    from game_entries join club_members on club_members.id = club_member_id
    where game_id = ${gameId} and choice = 'T' and ${isInvitedTo(game)}`;
  return (coming?.count ?? 0) >= game.member_limit;
}
