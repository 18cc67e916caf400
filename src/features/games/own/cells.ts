import { changesOf } from "@/core/utils/changes";
import { highestScore } from "@/core/utils/score";
import { editResult, type Edits, resultOf } from "@/features/meetups/shared/scoreEdits";

import type { ScoreCell } from "./types";

/** What a typed text stands for: its leading digits, at most 300. */
export function scoreOf(text: string): number | null {
  if (text === "") return null;
  return Math.min(highestScore, Number(/^\d+/.exec(text)?.[0] ?? 0));
}

export const changeCell = (
  cells: ScoreCell[],
  gameNumber: number,
  change: (cell: ScoreCell) => Partial<ScoreCell>,
) => cells.map((cell) => (cell.gameNumber === gameNumber ? { ...cell, ...change(cell) } : cell));

/** What the member has made of the cells, by `gameNumber`. */
export type CellEdits = Edits<ScoreCell>;

/** The cells as the server has them by now, under what the member has changed. */
export const mergeCells = (stored: ScoreCell[], edits: CellEdits): ScoreCell[] =>
  stored.map((cell) => resultOf(cell, edits[cell.gameNumber]));

/** The edits after a change of the cells as they are shown. */
export function editCells(
  stored: ScoreCell[],
  edits: CellEdits,
  change: (cells: ScoreCell[]) => ScoreCell[],
): CellEdits {
  const edited = change(mergeCells(stored, edits));
  return stored.reduce((before, cell, index) => {
    const changes = changesOf(resultOf(cell, edits[cell.gameNumber]), edited[index] ?? cell);
    return Object.keys(changes).length > 0
      ? editResult(before, String(cell.gameNumber), cell, changes)
      : before;
  }, edits);
}

const isEmpty = ({ score, perfect, allcover }: ScoreCell) =>
  score === null && !perfect && !allcover;

/** All cells but those that were and are empty: somebody else may be entering their scores. */
export const cellsToSave = (stored: ScoreCell[], edits: CellEdits): ScoreCell[] =>
  stored.flatMap((cell) => {
    const result = resultOf(cell, edits[cell.gameNumber]);
    return isEmpty(cell) && isEmpty(result) ? [] : result;
  });

type Scores = Pick<ScoreCell, "score">[];

/** A 0 counts. */
export const getRecordedGameCount = (cells: Scores) =>
  cells.filter(({ score }) => typeof score === "number").length;

export const getTotalScore = (cells: Scores) =>
  cells.reduce((sum, { score }) => sum + (score ?? 0), 0);

export function getAverage(cells: Scores): number {
  const count = getRecordedGameCount(cells);
  return count && Math.round((getTotalScore(cells) * 10) / count) / 10;
}
