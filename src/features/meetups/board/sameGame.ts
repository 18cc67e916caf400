import { teamsOf } from "./rankings";
import type { MeetupGame } from "../types";

/** One that has no teams yet. */
export const newGame = (game_seq: number): MeetupGame => ({
  game_seq,
  bIsSetted: "F",
  bIsSubmitted: "F",
});

export const gameAt = (games: MeetupGame[], number: number) =>
  games.find(({ game_seq }) => Number(game_seq) === number);

export const bowlersOf = (game: MeetupGame | undefined) =>
  teamsOf(game).flatMap(({ joins }) => joins);

const entriesOf = (game: MeetupGame) => bowlersOf(game).map(({ gm_idx }) => String(gm_idx));

export const isEmpty = (game: MeetupGame) => bowlersOf(game).length === 0;

/** A server may know a bowler by the same entry in every game: then only the places tell games apart. */
function haveOwnEntries(games: MeetupGame[]): boolean {
  const entries = games.flatMap(entriesOf);
  return new Set(entries).size === entries.length;
}

/** Whether a game has been deleted since these were `shown`, and nothing tells which. */
export const isUnclear = (games: MeetupGame[], shown: MeetupGame[]) =>
  games.length < shown.length && !haveOwnEntries(shown);

/**
 * One of the games `shown`, as it stands among the meetup's games by now. It has no id, and when it is
 * deleted its number passes to the next: the entries of its bowlers tell it. One without teams is like
 * any other without them.
 */
export function findGame(
  games: MeetupGame[],
  game: MeetupGame,
  shown: MeetupGame[],
): MeetupGame | undefined {
  const entries = entriesOf(game);
  const atPlace = gameAt(games, Number(game.game_seq));
  if (entries.length === 0) return atPlace && isEmpty(atPlace) ? atPlace : undefined;
  if (!haveOwnEntries(shown)) return atPlace;
  return [atPlace, ...games].find(
    (other) => other && entriesOf(other).some((entry) => entries.includes(entry)),
  );
}

/** The game that had this number when these were `shown`, as it stands by now; nothing if it may be gone. */
export function findGameAt(
  number: number,
  games: MeetupGame[],
  shown: MeetupGame[],
): MeetupGame | undefined {
  if (isUnclear(games, shown)) return undefined;
  const opened = gameAt(shown, number);
  const found = opened && findGame(games, opened, shown);
  if (found) return found;
  if (games.length < shown.length)
    return opened && isEmpty(opened) ? games.find(isEmpty) : undefined;
  // As many games may be others, if one was deleted and one added.
  const game = gameAt(games, number) ?? newGame(number);
  const isOther =
    haveOwnEntries(games) &&
    shown.some((other) => other !== opened && findGame([game], other, shown));
  return isOther ? undefined : game;
}
