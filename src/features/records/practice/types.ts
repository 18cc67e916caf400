import type { Flag, Id } from "@/core/wire";

import type { LpsGame, LpsRecordGame } from "../types";

interface PracticeGames {
  pgr_seq: Id;
  /** "YYYY-MM-DD" */
  game_date: string;
  game_count: number;
  [score: `game${number}_score`]: string | null | undefined;
  [allcover: `game${number}_is_allcover`]: Flag | null | undefined;
  [perfect: `game${number}_is_perfect`]: Flag | null | undefined;
}

/** A practice as the server sends it. A typed one may lack all of these. */
export interface PracticeAnswer extends PracticeGames {
  center_idx?: Id | null;
  center_name?: string | null;
  memo?: string | null;
  bname?: string | null;
  intime?: string | null;
  endtime?: string | null;
  is_lps?: Flag;
  is_lps_data?: Flag;
  lpsData?: LpsRecordGame[] | null;
}

/** The same practice as the form gets it: what is missing is empty. */
export interface PracticeRecord extends PracticeGames {
  center_idx: string;
  center_name: string;
  memo: string;
  /** The name on the lane monitor. */
  bname: string;
  /** "HH:mm": the time window of the lane search. */
  intime: string | null;
  endtime: string | null;
  /** Empty for a record whose scores were typed. */
  lpsData: LpsRecordGame[];
}

export interface PracticeId {
  pgr_seq: Id;
}

/** Of a typed practice, the games up to the last one touched. */
export interface TypedGames {
  [score: `game${number}_score`]: string;
  [allcover: `game${number}_is_allcover`]: Flag;
  [perfect: `game${number}_is_perfect`]: Flag;
}

export interface NewPractice extends TypedGames {
  game_date: string;
  center_idx?: Id;
  center_name: string;
  memo: string;
  game_count: number;
  bname: string;
  lane?: string | null;
  intime?: string | null;
  endtime?: string | null;
  is_lps: Flag;
  is_lps_data?: Flag;
  /** The picked games of the lane machines. */
  lpsData: (LpsGame | LpsRecordGame)[];
  /** The typed games once more. */
  record?: { score: string[]; allCover: Flag[]; perfect: Flag[] };
}

export interface PracticeUpdate extends NewPractice, PracticeId {}

export interface NewPracticeAnswer {
  aPractice: { pgr_seq: Id };
}

/** The centre proposed for a new practice; empty for a member who has none. */
export interface CenterProposal {
  center_idx?: Id | null;
  center_name?: string | null;
  is_lps?: Flag | null;
  /** The date for which its lanes are requested. */
  game_date?: string | null;
}
