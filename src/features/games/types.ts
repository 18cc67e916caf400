import type { Id } from "../../core/wire.ts";

/** A game, as the `api` host and most routes name it. */
export interface GameParams {
  club_idx: Id;
  game_idx: Id;
}

export interface GameIds {
  clubId: number;
  gameId: number;
}
