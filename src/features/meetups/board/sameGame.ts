import { teamsOf } from "./rankings";
import type { MeetupGame } from "../types";

export const bowlersOf = (game: MeetupGame | undefined) =>
  teamsOf(game).flatMap(({ joins }) => joins);

const entriesOf = (game: MeetupGame) => bowlersOf(game).map(({ gm_idx }) => String(gm_idx));

/**
 * The game that was `shown`, as it stands among the meetup's games by now. It has no id, and when it is
 * deleted its number passes to the next: the entries of its bowlers tell it. One without teams is like
 * any other without them.
 */
export function findGame(games: MeetupGame[], shown: MeetupGame): MeetupGame | undefined {
  const entries = entriesOf(shown);
  const atPlace = games.find(({ game_seq }) => Number(game_seq) === Number(shown.game_seq));
  if (entries.length === 0) return atPlace && entriesOf(atPlace).length === 0 ? atPlace : undefined;
  return [atPlace, ...games].find(
    (game) => game && entriesOf(game).some((entry) => entries.includes(entry)),
  );
}
