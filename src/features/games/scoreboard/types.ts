export type RecordSort = "sum" | "ocha" | "oneGame" | "lane";

/** A member's points of each kind; 0 where the kind does not apply. */
export interface MemberHandicap {
  femaleHandicap: number;
  /** Never positive. */
  proHandicap: number;
  disabledPersonHandicap: number;
  seniorHandicap: number;
}

/** A bowler on the scoreboard, or the total of a lane, which has nothing of a person. */
export interface GameRecordRow extends Partial<MemberHandicap> {
  /** The bowler's record of this game. */
  id?: number;
  user?: { picture?: string | null } | null;
  clubMember?: { clubNickName: string; userId?: number | null } | null;
  laneNumber?: number | null;
  /** The seat, from 1. */
  laneSubNumber?: number | null;
  /** Replaces `clubHandicap` unless it is 0. */
  memberHandicap?: number | null;
  clubHandicap?: number | null;
  /** The lane games attached to the record. */
  lps?: unknown[] | null;
  [bowled: `game${number}PureScore`]: number | null | undefined;
  [withHandicap: `game${number}HandicapScore`]: number | null | undefined;
  [allcover: `game${number}IsAllcover`]: boolean | undefined;
  [perfect: `game${number}IsPerfect`]: boolean | undefined;
  sum?: number | null;
  average?: number | null;
  /** The base average. */
  standAverage?: number | null;
  /** The average less the base average. */
  ocha?: number | null;
  /** The best game. */
  oneGame?: number | null;
  isLaneSumRow?: boolean;
}
