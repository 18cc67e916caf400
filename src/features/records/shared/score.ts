import { appliedHandicap, signedPoints } from "@/core/utils/format";

import type { TypedGames } from "../practice/types";
import type { ScoreRecord } from "../types";

export interface PlayedGame {
  /** Counted from 1. */
  number: number;
  score: number;
  /** "A": all-cover, "P": perfect. */
  mark?: "A" | "P";
}

/** The most games that one record holds. */
export const mostGames = 24;

/** The games of a record that have a score. */
export function playedGames(record: TypedGames): PlayedGame[] {
  return Array.from({ length: mostGames }, (_, index) => index + 1).flatMap((number) => {
    const score = Number(record[`game${number}_score`]) || 0;
    if (score === 0) return [];
    if (record[`game${number}_is_allcover`] === "T") return { number, score, mark: "A" };
    return record[`game${number}_is_perfect`] === "T"
      ? { number, score, mark: "P" }
      : { number, score };
  });
}

/** Whether games of a lane machine are kept with the record. */
export const hasLaneGames = ({ is_meetup, lpsData }: ScoreRecord) =>
  is_meetup !== "T" && lpsData.length > 0;

/** Unique in a list: each kind of record has ids of its own. */
export const recordKey = ({ pgr_seq, record_idx, game_idx }: ScoreRecord) =>
  [pgr_seq, record_idx, game_idx].join("/");

/** "+3" or "-5"; "" without a handicap. */
export const shownHandicap = ({ iMhandi, club_handi }: ScoreRecord) =>
  signedPoints(appliedHandicap(iMhandi, club_handi));
