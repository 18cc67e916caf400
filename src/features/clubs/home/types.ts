import type { ClubGameType } from "../types.ts";

export interface LastGame {
  id: number;
  title: string;
  gameType: ClubGameType;
}

/** "sum" ranks by total pins, "one" by the best single game. */
export type LastGameRankType = "sum" | "one";

export interface LastGameRankRow {
  picture?: string | null;
  clubNickName: string;
  /** These two in the ranking "sum". */
  sum?: number;
  average?: number;
  /** In the ranking "one". */
  bestScore?: number;
}

/** An entry of a club's hall of fame. */
export interface Honor {
  id: number;
  memberId: number;
  picture?: string | null;
  /** "perfect", "800" or "700". */
  series: string;
  /** 1 is a regular game, 2 a meetup, anything else practice. */
  type: number;
  clubNickName: string;
  memberName: string;
  clubName: string;
  title: string;
  centerName?: string | null;
  gameDate: string;
  score: number;
  /** "234,245,256" */
  scoreList?: string | null;
}
