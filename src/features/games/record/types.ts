import type { Flag, Id } from "@/core/wire";
import type { Figure } from "@/features/meetups/types";

/** A bowler's games as the `api` host has them: the fields of a game carry its number. */
export interface GameScores {
  /** As typed: it may hold a handicap. */
  [score: `game${number}_input_score`]: Figure | undefined;
  [mark: `game${number}_is_${"allcover" | "perfect"}`]: Flag | undefined;
}

export interface RecordListRow extends GameScores {
  clubmb_idx: Id;
}
