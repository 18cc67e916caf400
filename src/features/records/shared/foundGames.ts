import { unreadable } from "./laneGames";
import { mostGames } from "./score";
import type { LpsGame } from "../types";

/** A found game with what its row shows: the marks and the running totals of the last three frames. */
export interface FoundGame extends LpsGame {
  frames: string[][];
  scores: string[];
}

export function readGame(game: LpsGame): FoundGame {
  const frames = game.v_data.trim().split(/ {2}/).slice(-3);
  return {
    ...game,
    frames: frames.map((frame) => (frame.includes(unreadable) ? [unreadable] : [...frame.trim()])),
    scores: game.s_data.trim().split(" ").slice(-3),
  };
}

/** Games that began at the same time, in the order of the answer: at most one of them was the member's. */
export const groupsOf = (games: FoundGame[]): FoundGame[][] =>
  [...new Set(games.map(({ intime }) => intime))].map((start) =>
    games.filter(({ intime }) => intime === start),
  );

interface Picked {
  sidx: number | string;
}
export const isIn = (games: Picked[], { sidx }: Picked) =>
  games.some((game) => String(game.sidx) === String(sidx));

/** Toggles a game in the selection. It replaces the pick of its group, if there is one. */
export function pick<Game extends Picked>(picked: Game[], game: Game, group: Game[]): Game[] {
  const wasPicked = isIn(picked, game);
  if (!wasPicked && picked.length >= mostGames) return picked;
  const others = picked.filter((other) => !isIn(group, other));
  return wasPicked ? others : [...others, game];
}
