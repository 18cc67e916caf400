import type { Flag, Id } from "@/core/wire";
import type { HandicapInclusion } from "@/features/clubs/types";
import type { Figure, GameParams } from "@/features/meetups/types";

/** A bowler's games as the `api` host has them: the fields of a game carry its number. */
export interface GameScores {
  /** As typed: it may hold a handicap. */
  [score: `game${number}_input_score`]: Figure | undefined;
  [mark: `game${number}_is_${"allcover" | "perfect"}`]: Flag | undefined;
}

export interface RecordListRow extends GameScores {
  clubmb_idx: Id;
}

/** The scores of a regular game, and what they hold. */
export interface GameSheet extends GameParams {
  input_type: "M";
  /** "R" saves, "T" makes the game final. */
  is_complete: "R" | "T";
  push: Flag;
  handi_socre_type: HandicapInclusion | "";
  /** Every seat's whole record with its games. */
  score: RecordListRow[];
}
