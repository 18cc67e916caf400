import type { Flag, Id } from "@/core/wire";

import type { LpsRecordGame } from "../types";

/** A practice outing as its form gets it from the server. */
export interface PracticeRecord {
  pgr_seq: string;
  /** "YYYY-MM-DD" */
  game_date: string;
  /** Both are "" without a centre. */
  center_idx: string;
  center_name: string;
  memo?: string;
  game_count: number;
  /** The name on the lane monitor. */
  bname: string;
  /** "HH:mm": between these times the lane games were looked for. */
  intime: string | null;
  endtime: string | null;
  /** With any, the record's games are the machine's; else the typed ones. */
  lpsData: LpsRecordGame[];
  [score: `game${number}_score`]: string | undefined;
  [allcover: `game${number}_is_allcover`]: Flag | undefined;
  [perfect: `game${number}_is_perfect`]: Flag | undefined;
}

/** A game that a search of a centre's lane machines found. */
export interface LpsGame {
  sidx: Id;
  /** The name on the lane monitor. */
  bname: string;
  /** The day; `indate` stands in for a missing `game_date`. */
  game_date?: string;
  indate: string;
  /** "HH:mm" */
  intime: string;
  lane: Id;
  /** "OPEN", or league play. */
  mode: string;
  /** One character a ball, two blanks between frames; "ER" for a frame that could not be read. */
  v_data: string;
  /** The running score after each frame, one blank between. */
  s_data: string;
  score: Id;
}

/** Where a practice takes place. */
export interface Center {
  center_idx: Id;
  center_name: string;
  /** Whether its lane machines report to us. */
  is_lps: Flag;
}
