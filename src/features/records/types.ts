import type { Flag, Id } from "@/core/wire";

/** What the average cards show. A missing block counts as one without games. */
export interface RecordsSummary {
  /** Club games of the last three months. */
  league?: ClubAverage | null;
  /** Practice games of the last three months. */
  practice?: PracticeAverage | null;
  /** Everything since the member's first record. */
  total?: TotalAverage | null;
}

export interface AverageBlock {
  average?: number | null;
  gameCount?: number;
  /** null without a game. */
  bestScore?: number | null;
  /** How many perfect games, and the day of one of them. */
  perfect: number;
  perfectDate?: string | null;
  nickName: string;
}

export interface ClubAverage extends AverageBlock {
  up200?: number;
  allcover?: number;
  /** The same two figures with the member's handicap. */
  handicap?: { average?: number | null; up200?: number };
  tier?: { label: TierLabel } | null;
}

export interface PracticeAverage extends AverageBlock {
  up200?: number;
  allcover?: number;
  visited: Visits;
}

export interface TotalAverage extends AverageBlock {
  firstDate?: string | null;
  visited: Visits;
  /** How many series of 700 and of 800. */
  hof?: { series700: number; series800: number } | null;
}

interface Visits {
  centers: number;
  count: number;
}

/** The server's name of a level: its family ("볼린이") and, at its end, how many pins stand beside it. */
export type TierLabel = string;

/** What the lists and the chart of a member's page are narrowed to. */
export type RecordType = "all" | "all-clubs" | "club" | "practice";

/** The fields of a record that need no normalising. Numbers come as text; games count from 1 to 24. */
interface RecordFigures {
  is_practice: Flag;
  is_meetup?: Flag;
  /** Whether the record is the signed-in member's. */
  is_me: Flag;
  /** Whether the signed-in member belongs to the club. */
  is_my_club?: Flag;
  /** Whether the centre has lane machines, so that lane games can be attached. */
  is_lps?: Flag;
  /** The member's own handicap, and the club's for the member. */
  iMhandi?: string | null;
  club_handi?: string | null;
  /** "" or "0": no such game. */
  [score: `game${number}_score`]: string;
  [allcover: `game${number}_is_allcover`]: Flag;
  [perfect: `game${number}_is_perfect`]: Flag;
  sum: string;
  avr: string;
  game_count?: string;
  /** By how many points a practice differs from the one before; "" or "0" when there is nothing to tell. */
  pre_game_data?: string | null;
}

/** The games of a club game, a meetup or a practice, as the server sends them. */
export interface ScoreRecordAnswer extends RecordFigures {
  pgr_seq?: Id | null;
  record_idx?: Id | null;
  club_idx?: Id | null;
  game_idx?: Id | null;
  club_name?: string | null;
  center_name?: string | null;
  title?: string | null;
  game_date?: string | null;
  memo?: string | null;
  lpsData?: LpsRecordGame[] | null;
}

/** The same record as screens get it: ids are text, and what is missing is empty. */
export interface ScoreRecord extends RecordFigures {
  /** The id of a practice record. */
  pgr_seq: string;
  /** The id of a club record, to which lane games are attached. */
  record_idx: string;
  club_idx: string;
  game_idx: string;
  club_name: string;
  center_name: string;
  title: string;
  /** "YYYY-MM-DD" */
  game_date: string;
  /** Lines end with "<br>". */
  memo: string;
  lpsData: LpsRecordGame[];
}

/** The latest records of a type; without an id, the signed-in member's. */
export interface LatestRecordsRequest {
  type: RecordType;
  ot_mb_idx?: string;
  club_idx?: string;
}

export interface PracticeDeletion {
  pgr_seq: string;
  is_del: "T";
}

/** Names a club record. */
export interface ClubRecordId {
  record_idx: Id;
}

export interface LanesRequest {
  center_idx: Id;
  game_date: string;
}

/** A list or a map whose values are a centre's lane numbers. */
export type LaneList = (number | string)[] | Record<string, number | string>;

export interface LaneSearchRequest extends LanesRequest {
  bname: string;
  lane: Id;
  intime?: string | null;
  endtime?: string | null;
}

export interface LaneGamesRequest extends LaneSearchRequest {
  /** The `game_date` once more. */
  indate: string;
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

/** A game that a lane machine scored, kept with a record. Numbers come as text. */
export interface LpsRecordGame {
  sidx: Id;
  /** "YYYY-MM-DD"; a time may follow. */
  indate: string;
  /** May be empty: `indate` stands for it. */
  game_date?: string | null;
  /** "HH:mm" */
  intime: string;
  lane: string;
  /** "OPEN", or league play. */
  mode: string;
  /** One character a ball: "X", "/", "-" or its pins. "ER" or null: the machine could not read it. */
  [marks: `frame${number}_data`]: string | null;
  /** The running score. */
  [total: `frame${number}_score`]: string;
  spare_chance_cnt: string;
  spare_cnt: string;
  first_ball_cnt: string;
  strike_cnt: string;
  open_frame_cnt: string;
  /** The longest run of strikes. */
  strike_repeat_cnt: string;
}

/** A member's own figures at a centre, beside the centre's. The counts may come as text. */
export interface MyCenterRecord {
  center_idx: Id;
  center_name: string;
  center_avr: number;
  center_game_number: number;
  my_center_game_cnt?: number | string;
  my_center_avr: number | string;
  my_center_meetup_game_cnt?: number | string;
  my_center_meetup_avr: number | string;
  my_center_practics_game_cnt?: number | string;
  my_center_practics_avr: number | string;
}

export interface MyCentersRequest {
  ot_mb_idx: string;
}

/** The list stands at the top of the body, not under `data`. */
export interface MyCentersAnswer {
  my_center?: MyCenterRecord[] | null;
}

/** The member's average on a day. */
export interface AveragePoint {
  avr: number | string;
  /** "YYYY-MM-DD" */
  date: string;
}

export interface MyRecordChart {
  /** One a day over the last year, oldest first, up to today. */
  aMyAverGridYear?: AveragePoint[];
  /** By the period's value and unit: "3months". */
  [period: `${number}${PeriodUnit}`]:
    | { record_graph: { avr: number | string | null; game_count: number | string | null } }
    | undefined;
}

export type PeriodUnit = "days" | "months";

export interface ChartRequest {
  ot_mb_idx: string;
  /** "A" for all records. */
  isPractice: Flag | "A";
  club_idx: string | null;
}

export interface ChartAnswer {
  my_record?: MyRecordChart | null;
}

export interface RecordPicture {
  /** A data URL. */
  file: string;
  var1: "record";
}

export interface UploadAnswer {
  /** The stored pictures' paths on the image host. */
  aPath: string[];
}

/** Follows a member or stops it, or marks one who is followed as a favourite. */
export interface FollowChange {
  ot_mb_idx: Id;
  is_follow?: Flag;
  is_favorite?: Flag;
}

/** The year that the record diary covers, and the year in which it is published. */
export interface SummaryPeriod {
  prevYear: number;
  year: number;
}
