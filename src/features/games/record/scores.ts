import { toFlag } from "@/core/wire";
import { keyOf } from "@/features/meetups/shared/lineup/bowlers";
import type { Figure, MeetupDetail, SeatedMember } from "@/features/meetups/types";
import type { ScoreMark } from "@/ui/fields/ScoreField";

import type { GameScores, RecordListRow } from "./types";

/** A bowler's own entry can give a game both marks. */
export interface Cell extends Partial<Record<ScoreMark, boolean>> {
  /** As typed or as stored. */
  score: Figure;
  /** What has been changed on this screen; the rest follows the server. */
  entered?: Partial<Cell>;
}

/** A cell for every game of every bowler on the lanes, by the bowler's id. */
export type Scores = Record<string, Cell[]>;

type Seat = Pick<SeatedMember, "clubmb_idx">;

export const gameCount = (game: MeetupDetail) => Number(game.aGameSchedule.game_number);

function fill(seats: Seat[], count: number, cellOf: (key: string, index: number) => Cell): Scores {
  const cellsOf = (key: string) => Array.from({ length: count }, (_, index) => cellOf(key, index));
  return Object.fromEntries(seats.map(keyOf).map((key) => [key, cellsOf(key)]));
}

/**
 * The stored scores of the seats, under whatever has been entered in the cells `before`. Those of a bowler
 * who has no seat stay: they may get one again.
 */
export const storedScores = (
  seats: Seat[],
  count: number,
  rows: RecordListRow[],
  before: Scores = {},
) => ({
  ...before,
  ...fill(seats, count, (key, index) => {
    const row = rows.find((other) => keyOf(other) === key);
    const entered = before[key]?.[index]?.entered;
    return {
      score: row?.[`game${index + 1}_input_score`] ?? null,
      allCover: row?.[`game${index + 1}_is_allcover`] === "T",
      perfect: row?.[`game${index + 1}_is_perfect`] === "T",
      ...entered,
      entered,
    };
  }),
});

export const changeCell = (scores: Scores, key: string, game: number, change: Partial<Cell>) => ({
  ...scores,
  [key]: (scores[key] ?? []).map((cell, index) =>
    index === game ? { ...cell, ...change, entered: { ...cell.entered, ...change } } : cell,
  ),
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
