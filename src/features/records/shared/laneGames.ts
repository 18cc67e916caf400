import { sumOf } from "@/core/utils/numbers";

import type { LpsRecordGame } from "../types";

const numbers = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10] as const;
/** Stands for a frame that the lane machine could not read. */
export const unreadable = "ER";

/** Whether the lane machine could not read the frame. */
export const frameHasError = (game: LpsRecordGame, number: number): boolean =>
  (game[`frame${number}_data`] ?? unreadable) === unreadable;

/** The running score after the last frame that could be read. */
export function getFinalScore(game: LpsRecordGame): string {
  const last = numbers.findLast((number) => !frameHasError(game, number));
  return (last && game[`frame${last}_score`]) ?? "0";
}

/** Both as the frame sheet shows them; an unreadable frame has no marks. */
export interface Frame {
  marks: string[];
  total: string;
}

const frameOf = (game: LpsRecordGame, number: number): Frame =>
  frameHasError(game, number)
    ? { marks: [], total: unreadable }
    : {
        marks: [...(game[`frame${number}_data`] ?? "").trim()],
        total: game[`frame${number}_score`] ?? "",
      };

const counts = [
  "spare_chance_cnt",
  "spare_cnt",
  "first_ball_cnt",
  "strike_cnt",
  "open_frame_cnt",
] as const;

/** In whole percent; 100 when there was no chance. */
const percent = (part: number, whole: number) =>
  part < whole ? Math.round((part / whole) * 100) : 100;

/** The lane games of a record: what they come to together, and each with its frames. */
export function parseLpsData(games: LpsRecordGame[]) {
  const scores = games.map((game) => Number(getFinalScore(game)));
  const sum = sumOf(scores);
  const count = Object.fromEntries(
    counts.map((name) => [name, games.reduce((total, game) => total + Number(game[name]), 0)]),
  ) as Record<(typeof counts)[number], number>;

  return {
    consolidated: {
      ...count,
      sum,
      aver: (Math.round((sum / games.length) * 10) / 10).toFixed(1),
      game_count: games.length,
      highScore: Math.max(...scores),
      lowScore: Math.min(...scores),
      strike_repeat_cnt: Math.max(...games.map((game) => Number(game.strike_repeat_cnt))),
      spare_percent: percent(count.spare_cnt, count.spare_chance_cnt),
      strike_percent: percent(count.strike_cnt, count.first_ball_cnt),
      // Without a chance of a spare, as in a perfect game, no frame was left open either.
      open_percent: count.open_frame_cnt && percent(count.open_frame_cnt, count.spare_chance_cnt),
    },
    records: games.map((game) => ({
      ...game,
      frames: numbers.map((number) => frameOf(game, number)),
      finalScore: getFinalScore(game),
    })),
  };
}

/** What the statistics panel shows. */
export type LaneFigures = Omit<
  ReturnType<typeof parseLpsData>["consolidated"],
  "aver" | "sum" | "first_ball_cnt" | "spare_chance_cnt"
>;
