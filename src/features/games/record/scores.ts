import { toFlag } from "@/core/wire";
import { keyOf } from "@/features/meetups/shared/lineup/bowlers";
import type { Figure, SeatedMember } from "@/features/meetups/types";
import type { ScoreMark } from "@/ui/fields/ScoreField";

import type { GameScores, RecordListRow } from "./types";

/** A bowler's own entry can give a game both marks. */
export interface Cell extends Partial<Record<ScoreMark, boolean>> {
  /** As typed or as stored. */
  score: Figure;
}

/** A cell for every game of every bowler on the lanes, by the bowler's id. */
export type Scores = Record<string, Cell[]>;

type Seat = Pick<SeatedMember, "clubmb_idx">;

function fill(seats: Seat[], count: number, cellOf: (key: string, index: number) => Cell): Scores {
  const cellsOf = (key: string) => Array.from({ length: count }, (_, index) => cellOf(key, index));
  return Object.fromEntries(seats.map(keyOf).map((key) => [key, cellsOf(key)]));
}

export const storedScores = (seats: Seat[], count: number, rows: RecordListRow[]) =>
  fill(seats, count, (key, index) => {
    const row = rows.find((other) => keyOf(other) === key);
    return {
      score: row?.[`game${index + 1}_input_score`] ?? null,
      allCover: row?.[`game${index + 1}_is_allcover`] === "T",
      perfect: row?.[`game${index + 1}_is_perfect`] === "T",
    };
  });

/** After a change of lanes: who stayed keeps what was entered, who is new starts empty. */
export const carriedScores = (seats: Seat[], count: number, before: Scores) =>
  fill(seats, count, (key, index) => {
    const cell = before[key]?.[index];
    return { ...cell, score: cell?.score || null };
  });

export const changeCell = (scores: Scores, key: string, game: number, change: Partial<Cell>) => ({
  ...scores,
  [key]: (scores[key] ?? []).map((cell, index) => (index === game ? { ...cell, ...change } : cell)),
});

/** A tap flips one mark and takes the other away. */
export const toggledMark = (cell: Cell, mark: ScoreMark): Partial<Cell> => ({
  allCover: false,
  perfect: false,
  [mark]: !cell[mark],
});

/** The mark that is being edited; otherwise perfect covers all-cover. */
export const shownMark = (cell: Cell, edited: ScoreMark | undefined) =>
  (edited ? [edited] : (["perfect", "allCover"] as const)).find((mark) => cell[mark]);

/** Every seat is sent whole, with all its games. */
export const rowsToSave = (seats: Seat[], scores: Scores): RecordListRow[] =>
  seats.map((seat) => {
    const games: GameScores = {};
    scores[keyOf(seat)]?.forEach(({ score, allCover = false, perfect = false }, index) => {
      games[`game${index + 1}_input_score`] = score === "" ? null : score;
      games[`game${index + 1}_is_allcover`] = toFlag(allCover);
      games[`game${index + 1}_is_perfect`] = toFlag(perfect);
    });
    return { ...seat, ...games };
  });
