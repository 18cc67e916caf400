/** Total pins, improvement on the base average, best single game. */
export type GameRankType = "sum" | "ocha" | "one";

export interface GameRankSummary {
  /** Somebody has improved, so there is an "ocha" view. */
  ochaHigh?: boolean;
  allCoverNames?: string[] | null;
  perfectNames?: string[] | null;
}

/** A row need only have the figures of its view. */
export interface GameRankRow {
  clubNickName: string;
  picture?: string | null;
  sum?: number;
  average?: number;
  ocha?: number | null;
  bestScore?: number;
}
