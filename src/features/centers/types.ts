import type { Flag, Id } from "@/core/wire";
import type { CardClub } from "@/ui/cards/club";

/** A centre as lists, searches and posts give it. */
export interface CenterSummary {
  center_idx: Id;
  center_name: string;
  lane_cnt?: number | string | null;
  /** A partner centre. */
  is_auth?: Flag;
  /** Its lanes record games by themselves. */
  is_lps?: Flag;
  /** The short address. */
  addr1?: string | null;
  full_addr1?: string | null;
  full_addr2?: string | null;
  open_time?: string | null;
  center_avr?: number | string | null;
  center_game_number?: number | string | null;
  center_game_number_summary?: string | null;
  /** Empty when no position was sent. */
  my_distance?: number | string | null;
  distance_unit?: string | null;
  /** The first is its photo. */
  centerFile?: { file_path: string }[] | null;
  managers?: string[] | null;
  sido?: string | null;
  gugun?: string | null;
  dong?: string | null;
}

export interface CenterId {
  center_idx: Id;
}

/** A centre that the search doesn't know, as the member described it. */
export interface RequestedCenter {
  center_idx: "0";
  center_name: string;
  /** Keys of "global/city" and "global/area". */
  area1: string;
  area2: string;
}

/** A member of the club asks for it. */
export interface NewCenterRequest extends RequestedCenter {
  club_idx: Id;
}

/** What the picker hands back to a form that allows requests. */
export type PickedCenter = CenterSummary | RequestedCenter;

export interface CenterSearchAnswer {
  /** Found by name. */
  keyword?: CenterSummary[] | null;
  /** Found by place. */
  distance?: CenterSummary[] | null;
}

export interface CenterFile {
  file_idx: Id;
  file_path: string;
  org_file_name?: string | null;
}

/** The ids of removed files, as a list and joined by commas. */
export interface FileRemovals {
  deleteFiles: number[];
  delFile: string;
}

export interface CenterReporter {
  member_idx: Id;
  nick_name: string;
  picture?: string | null;
}

export interface CenterGame {
  game_time: string;
  club_name: string;
}

/** The full record of a centre. Texts that are not known are empty. */
export interface Center {
  center_idx: Id;
  center_name: string;
  /** Three groups joined by "-". */
  tel: string;
  open_time: string;
  charge: string;
  /** The fee for shoes. */
  rental: string;
  full_addr1: string;
  full_addr2: string;
  latitude: string;
  longitude: string;
  /** "0" when it is not known. */
  lane_cnt: string;
  lane_type: string;
  pinsetter: string;
  center_type: string;
  is_auth: Flag;
  is_lps: Flag;
  symbol: string;
  /** Its photos. */
  file: CenterFile[];
  /** Pictures of its fees and hours. */
  centerInfoFile: CenterFile[];
  /** Account e-mails; the first is the main manager's. */
  managers: string[];
  reporterList: CenterReporter[];
  /** Club games by day, "YYYY-MM-DD": today and the six days after it, in order. */
  schedule: Record<string, CenterGame[]>;
  /** The clubs whose home it is. */
  club: CardClub[];
}

/** The record as the server sends it: anything else may be missing, and `schedule` has any days. */
export type CenterAnswer = Pick<Center, "center_idx" | "center_name"> & {
  [Field in keyof Center]?: Center[Field] | null;
};

export interface CenterBoardConfig {
  isUseBoard: Flag;
  /** Who may write on the board. */
  centerManagers?: { userId: Id }[] | null;
  boardId?: Id | null;
}

/** A search for centres or clubs, with the phone's position where it is known. */
export interface KeywordSearch {
  keyword: string;
  lat?: number;
  long?: number;
}

/** What has the keyword in its name, and what has it in its address. */
export interface KeywordMatches<Row> {
  keyword?: Row[] | null;
  distance?: Row[] | null;
}
