import { z } from "zod";

import type { MeetupGameIds } from "../../src/features/meetups/types.ts";
import { type Fields, id } from "../fields.ts";
import { refuse } from "../refusal.ts";
import { type Game, gameIds, gameTypes, requireGame } from "./games.ts";

export function requireMeetup(...request: Parameters<typeof requireGame>): Game {
  const { game } = requireGame(...request);
  return game.type === gameTypes.meetup ? game : refuse("벙개 모임이 아닙니다.");
}

/** How requests name one game of a meetup. */
export const meetupGame = { ...gameIds, game_seq: id } satisfies Fields<MeetupGameIds>;
export const ofMeetupGame = z.object(meetupGame);

/** The games of a meetup are arranged by its organiser and its attendees. */
export function requireMeetupGame(ids: z.infer<typeof ofMeetupGame>, memberId: number): Game {
  const game = requireMeetup(ids, memberId, "attendee");
  return ids.game_seq <= game.game_count
    ? game
    : refuse("존재하지 않는 게임입니다.", { status: 404 });
}
