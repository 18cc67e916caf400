import { z } from "zod";

import type { GameDay, GameParams } from "../../src/features/meetups/types.ts";
import { today } from "../clock.ts";
import { clubOf } from "../clubs/figures.ts";
import { type ClubMember, requireLevel } from "../clubs/members.ts";
import { type Include, levels } from "../clubs/rules.ts";
import { anything, type Fields, id } from "../fields.ts";
import { forbid, refuse } from "../refusal.ts";
import { one } from "../store.ts";

export const gameTypes = { regular: 1, meetup: 2 } as const;

export interface Game {
  id: number;
  club_id: number;
  type: 1 | 2;
  title: string;
  played_on: string;
  start_time: string;
  center_id: number | null;
  fee: string;
  game_count: number;
  member_limit: number;
  content: string;
  /** The organiser's row in `club_members`. */
  owner_id: number;
  include: Include | null;
  state: "open" | "started" | "final";
  is_reminded: number;
}

/** How requests to the `api` host name a game. */
export const gameIds = { club_idx: id, game_idx: id } satisfies Fields<GameParams>;
export const ofGame = z.object(gameIds);
export const ofGameDay = z.object({ ...gameIds, game_date: anything } satisfies Fields<GameDay>);

/** The ids of a body made with `gameIds`, or the `params` of "clubs/:clubId/games/:gameId". */
type GameIds = { club_idx: number; game_idx: number } | { clubId: number; gameId: number };

export function gameOf(ids: GameIds): Game {
  const [clubId, gameId] =
    "clubId" in ids ? [ids.clubId, ids.gameId] : [ids.club_idx, ids.game_idx];
  clubOf(clubId);
  return (
    one<Game>`select * from games where id = ${gameId} and club_id = ${clubId}` ??
    refuse("존재하지 않는 모임입니다.", { status: 404 })
  );
}

/** A game, and what the signed-in member is to it. */
export interface GameAccess {
  game: Game;
  me: ClubMember;
  /** The organiser; the club's master takes over from one who has left the club. */
  isOwner: boolean;
  isManager: boolean;
  isAttendee: boolean;
}

/** All of them need a member of the club, and the owner has them all. */
const rights = {
  member: () => true,
  attendee: (access: GameAccess) => access.isAttendee,
  manager: (access: GameAccess) => access.isManager,
  owner: () => false,
};

/** Finds a game and refuses whoever lacks the right: `requireGame(body, member.id, "owner")`. */
export function requireGame(
  ids: GameIds,
  memberId: number,
  right: keyof typeof rights = "member",
): GameAccess {
  const game = gameOf(ids);
  const me = requireLevel(game.club_id, memberId, levels.associate);
  const hasOrganiser = one`
    select 1 from club_members where id = ${game.owner_id} and level >= ${levels.associate}`;
  const attendance = one`
    select 1 from game_entries
    where game_id = ${game.id} and club_member_id = ${me.id} and choice = 'T'`;
  const access = {
    game,
    me,
    isOwner: hasOrganiser ? me.id === game.owner_id : me.level === levels.master,
    isManager: me.level >= levels.manager,
    isAttendee: Boolean(attendance),
  };
  return access.isOwner || rights[right](access) ? access : forbid("권한이 없습니다.");
}

/** Lanes can be dealt beforehand; scores are taken from the game's day on. */
export function requireGameDay(game: Game): void {
  if (today() < game.played_on) refuse("모임날부터 점수등록을 할 수 있습니다.");
}

export function requireRegularGame(...request: Parameters<typeof requireGame>): GameAccess {
  const access = requireGame(...request);
  return access.game.type === gameTypes.regular ? access : refuse("정모가 아닙니다.");
}
