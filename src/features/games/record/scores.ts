import { toFlag } from "@/core/wire";
import { keyOf } from "@/features/meetups/shared/lineup/bowlers";
import { type Edits, resultOf } from "@/features/meetups/shared/scoreEdits";
import type { Figure, MeetupDetail, SeatedMember } from "@/features/meetups/types";
import type { ScoreMark } from "@/ui/fields/ScoreField";

import type { GameScores, RecordListRow } from "./types";

/** A bowler's own entry can give a game both marks. */
export interface Result extends Record<ScoreMark, boolean> {
  /** As typed or as stored. */
  score: Figure;
}

/** What has been entered on the screen, by `cellKey`: it follows its bowler to another seat. */
export type Scores = Edits<Result>;

type Seat = Pick<SeatedMember, "clubmb_idx">;

export const cellKey = (seat: Seat, game: number) => `${keyOf(seat)} ${game}`;

/** The numbers of the games, from 1. */
export const gamesOf = ({ aGameSchedule }: MeetupDetail) =>
  Array.from({ length: Number(aGameSchedule.game_number) }, (_, index) => index + 1);

export function storedResult(rows: RecordListRow[], seat: Seat, game: number): Result {
  const row = rows.find((other) => keyOf(other) === keyOf(seat));
  return {
    score: row?.[`game${game}_input_score`] || null,
    allCover: row?.[`game${game}_is_allcover`] === "T",
    perfect: row?.[`game${game}_is_perfect`] === "T",
  };
}

/** A tap flips one mark and takes the other away. */
export const toggledMark = (result: Result, mark: ScoreMark): Partial<Result> => ({
  allCover: false,
  perfect: false,
  [mark]: !result[mark],
});

/** The mark that is being edited; otherwise perfect covers all-cover. */
export const shownMark = (result: Result, edited: ScoreMark | undefined) =>
  (edited ? [edited] : (["perfect", "allCover"] as const)).find((mark) => result[mark]);

const isEmpty = ({ score, allCover, perfect }: Result) => !score && !allCover && !perfect;

/**
 * Every seat is sent with all its games, but for those that were and are empty: somebody else's score may
 * be on its way. A server that takes what is left out as empty has it empty, too.
 */
export const rowsToSave = (
  seats: Seat[],
  games: number[],
  rows: RecordListRow[],
  scores: Scores,
): RecordListRow[] =>
  seats.map((seat) => {
    const cells: GameScores = {};
    for (const game of games) {
      const stored = storedResult(rows, seat, game);
      const result = resultOf(stored, scores[cellKey(seat, game)]);
      if (isEmpty(stored) && isEmpty(result)) continue;
      cells[`game${game}_input_score`] = result.score;
      cells[`game${game}_is_allcover`] = toFlag(result.allCover);
      cells[`game${game}_is_perfect`] = toFlag(result.perfect);
    }
    return { ...seat, ...cells };
  });
