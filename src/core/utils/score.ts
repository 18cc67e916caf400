import { palette } from "../palette";

/** The score of a perfect game. */
export const highestScore = 300;

/** Scores and averages from 200 on are drawn in red. */
export const isHigh = (score: number | string | null) => Number(score) >= 200;

export const scoreColor = (score: number | string | null | undefined) =>
  isHigh(score ?? null) ? palette.red : palette.black;
