import type { HandicapInclusion } from "../../clubs/types.ts";

/** Further fields of the server go back to it unchanged. */
export interface ScoreCell {
  /** Counted from 1. */
  gameNumber: number;
  score: number | null;
  perfect: boolean;
  allcover: boolean;
}

export interface OwnRecord {
  records: ScoreCell[];
}

/** The signed-in member's record of a regular game. */
export interface MyGameRecord {
  records?: ScoreCell[] | null;
  /** "N": the club's choice holds. */
  game?: { title: string; handiSocreType?: HandicapInclusion | "N" | null } | null;
  lane?: { laneNumber: number; laneSubNumber: number } | null;
  clubNickName: string;
}
