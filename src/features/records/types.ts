import type { Flag } from "@/core/wire";

/** A member's public profile. */
export interface MemberInfo {
  member: ShownMember;
  my_club: MemberClub[];
  follow: { following_list: FollowedMember[] };
}

export interface ShownMember {
  /** Digits. */
  member_idx: string;
  member_name: string;
  nick_name: string;
  email: string;
  /** Path on the image host, or "". */
  picture: string;
  /** Whether the signed-in member follows this one. */
  is_follow: Flag;
  /** "F" refuses new followers. */
  is_followable: Flag;
  /** Whether an active reporter. */
  is_active: Flag;
}

export interface MemberClub {
  club_idx: string;
  club_name: string;
  /** Path on the image host, or "". */
  symbol: string;
  sido: string;
  gugun: string;
  center_name: string;
  /** The club's next meeting, in the server's words. */
  schedule?: { str_game_date: string };
  new_post: number;
  /** Names the club's chat room; "" when it has none. */
  room_id: string;
}

/** Somebody the member follows, with their last day of bowling. */
export interface FollowedMember {
  member_idx: string;
  nick_name: string;
  member_name: string;
  picture: string;
  /** "YYYY-MM-DD", or "" for somebody without games. */
  game_date: string;
  average: number | string;
  game_number: number | string;
}

/** What the average cards show. */
export interface RecordsSummary {
  /** Club games of the last three months. */
  league: ClubAverage;
  /** Practice games of the last three months. */
  practice: PracticeAverage;
  /** Everything since the member's first record. */
  total: TotalAverage;
}

export interface AverageBlock {
  average: number;
  gameCount: number;
  /** null without a game. */
  bestScore: number | null;
  /** How many perfect games, and the day of one of them. */
  perfect: number;
  perfectDate: string | null;
  nickName: string;
}

export interface ClubAverage extends AverageBlock {
  up200: number;
  allcover: number;
  /** The same two figures with the member's handicap. */
  handicap: { average: number; up200: number };
  tier?: { label: TierLabel } | null;
}

export interface PracticeAverage extends AverageBlock {
  up200: number;
  allcover: number;
  visited: Visits;
}

export interface TotalAverage extends AverageBlock {
  firstDate: string | null;
  visited: Visits;
  /** How many series of 700 and of 800. */
  hof?: { series700: number; series800: number };
}

interface Visits {
  centers: number;
  count: number;
}

/** The server's name of a level: its family ("볼린이") and, at its end, how many pins stand beside it. */
export type TierLabel = string;

/**
 * One record of a member: the games of a club game, of a meetup or of a practice outing. Numbers come
 * as text. Games are numbered from 1 to 24 at most.
 */
export interface ScoreRecord {
  /** Of a practice record. */
  pgr_seq?: string;
  /** Of a club record: lane games are attached to it. */
  record_idx?: string;
  /** These two are "" for a practice record. */
  club_idx: string;
  game_idx: string;
  club_name: string;
  center_name: string;
  title: string;
  /** "YYYY-MM-DD" */
  game_date: string;
  is_practice: Flag;
  is_meetup: Flag;
  /** Whether the record is the signed-in member's. */
  is_me: Flag;
  /** Whether the signed-in member belongs to the club. */
  is_my_club: Flag;
  /** Whether the centre has lane machines, so that lane games can be attached. */
  is_lps: Flag;
  /** The member's own handicap, and the club's for the member. */
  iMhandi: string;
  club_handi: string;
  /** "" or "0": no such game. */
  [score: `game${number}_score`]: string;
  [allcover: `game${number}_is_allcover`]: Flag;
  [perfect: `game${number}_is_perfect`]: Flag;
  sum: string;
  avr: string;
  game_count: string;
  /** By how many points a practice differs from the one before; "" or "0" when there is nothing to tell. */
  pre_game_data: string;
  /** Lines end with "<br>". */
  memo: string;
  lpsData?: LpsRecordGame[];
}

/** A game that a lane machine scored, kept with a record. Numbers come as text. */
export interface LpsRecordGame {
  sidx: string;
  /** "YYYY-MM-DD"; a time may follow. */
  indate: string;
  /** May be "": `indate` stands for it. */
  game_date: string;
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
  center_idx: number | string;
  center_name: string;
  center_avr: number;
  center_game_number: number;
  my_center_game_cnt: number | string;
  my_center_avr: number | string;
  my_center_meetup_game_cnt: number | string;
  my_center_meetup_avr: number | string;
  my_center_practics_game_cnt: number | string;
  my_center_practics_avr: number | string;
}

/** The year that the record diary covers, and the year in which it is published. */
export interface SummaryPeriod {
  prevYear: number;
  year: number;
}
