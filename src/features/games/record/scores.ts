import { changesOf } from "@/core/utils/changes";
import { toFlag } from "@/core/wire";
import { keyOf } from "@/features/meetups/shared/lineup/bowlers";
import type { Figure, MeetupDetail, SeatedMember } from "@/features/meetups/types";
import type { ScoreMark } from "@/ui/fields/ScoreField";

import type { GameScores, RecordListRow } from "./types";

/** A bowler's own entry can give a game both marks. */
export interface Result extends Record<ScoreMark, boolean> {
  /** As typed or as stored. */
  score: Figure;
}

export interface Cell extends Result {
  stored: Result;
  /** What has been changed on this screen; the rest follows the server. */
  entered?: Partial<Result>;
  /** The server may hold what was entered, so putting it back is a change as well. */
  isSent?: boolean;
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
    const { entered, isSent } = before[key]?.[index] ?? {};
    const stored = {
      score: row?.[`game${index + 1}_input_score`] || null,
      allCover: row?.[`game${index + 1}_is_allcover`] === "T",
      perfect: row?.[`game${index + 1}_is_perfect`] === "T",
    };
    return { ...stored, ...entered, stored, entered, isSent };
  }),
});

function enter(cell: Cell, change: Partial<Result>): Cell {
  const all = { ...cell.entered, ...change };
  // What is stored may be a number, and what is typed is text.
  if (String(all.score) === String(cell.stored.score)) all.score = cell.stored.score;
  const entered = cell.isSent ? all : changesOf<Partial<Result>>(cell.stored, all);
  const isChanged = Object.keys(entered).length > 0;
  return { ...cell, ...change, entered: isChanged ? entered : undefined };
}

export const changeCell = (
  scores: Scores,
  key: string,
  game: number,
  change: Partial<Result>,
): Scores => ({
  ...scores,
  [key]: (scores[key] ?? []).map((cell, index) => (index === game ? enter(cell, change) : cell)),
});

export const asSent = (scores: Scores): Scores =>
  Object.fromEntries(
    Object.entries(scores).map(([key, cells]) => [
      key,
      cells.map((cell) => (cell.entered ? { ...cell, isSent: true } : cell)),
    ]),
  );

/** A tap flips one mark and takes the other away. */
export const toggledMark = (cell: Partial<Result>, mark: ScoreMark): Partial<Result> => ({
  allCover: false,
  perfect: false,
  [mark]: !cell[mark],
});

/** The mark that is being edited; otherwise perfect covers all-cover. */
export const shownMark = (cell: Cell, edited: ScoreMark | undefined) =>
  (edited ? [edited] : (["perfect", "allCover"] as const)).find((mark) => cell[mark]);

const isEmpty = ({ score, allCover, perfect }: Result) => !score && !allCover && !perfect;

/**
 * Every seat is sent with all its games, but for those that are still empty: somebody else's score may be
 * on its way. A server that takes what is left out as empty has it empty, too.
 */
export const rowsToSave = (seats: Seat[], scores: Scores): RecordListRow[] =>
  seats.map((seat) => {
    const games: GameScores = {};
    scores[keyOf(seat)]?.forEach((cell, index) => {
      if (isEmpty(cell) && isEmpty(cell.stored)) return;
      const { score, allCover, perfect } = cell;
      games[`game${index + 1}_input_score`] = score || null;
      games[`game${index + 1}_is_allcover`] = toFlag(allCover);
      games[`game${index + 1}_is_perfect`] = toFlag(perfect);
    });
    return { ...seat, ...games };
  });
