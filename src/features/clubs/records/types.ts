export type ClubRecordOrder = "average" | "sum" | "gameCount" | "moimCount";

/** A row of a club's leaderboard. */
export interface ClubRecordRow {
  clubMemberId: number;
  picture?: string | null;
  clubNickName: string;
  average: number | null;
  sum: number;
  gameCount: number;
  /** Meetings in which the member has a score. */
  moimCount: number;
}
