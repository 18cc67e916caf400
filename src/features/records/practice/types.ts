import type { Flag, Id } from "@/core/wire";

import type { LpsRecordGame } from "../types";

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

export interface NewPracticeAnswer {
  aPractice: { pgr_seq: Id };
}

export interface LanesRequest {
  center_idx: Id;
  game_date: string;
}

/** A list or a map whose values are a centre's lane numbers. */
export type LaneList = (number | string)[] | Record<string, number | string>;

export interface LaneSearchRequest extends LanesRequest {
  bname: string;
  lane: string;
  intime: string | null;
  endtime: string | null;
}

/** A game that a search of a centre's lane machines found. */
export interface LpsGame {
  sidx: Id;
  /** The name on the lane monitor. */
  bname: string;
  /** The day; `indate` stands in for a missing `game_date`. */
  game_date?: string | null;
  indate: string;
  /** "HH:mm" */
  intime: string;
  lane: number | string;
  /** "OPEN", or league play. */
  mode: string;
  /** One character a ball, two blanks between frames; "ER" for a frame that could not be read. */
  v_data: string;
  /** The running score after each frame, one blank between. */
  s_data: string;
  score: number | string;
}

/** The centre proposed for a new practice; empty for a member who has none. */
export interface CenterProposal {
  center_idx?: Id | null;
  center_name?: string | null;
  is_lps?: Flag | null;
  /** The date for which its lanes are requested. */
  game_date?: string | null;
}
