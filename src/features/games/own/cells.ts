import { mergeEdits } from "@/core/utils/changes";
import { highestScore } from "@/core/utils/score";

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

/** What the member has made of the cells that the server had. */
export interface CellEdits {
  opened: ScoreCell[];
  edited: ScoreCell[];
  /** What saves have tried to make of them: it may be stored. */
  sent?: ScoreCell[];
}

/** The cells as the server has them by now, under what the member has changed. */
export const mergeCells = (
  stored: ScoreCell[],
  { opened, edited, sent = opened }: CellEdits,
): ScoreCell[] =>
  stored.map((cell) => {
    const versionIn = (cells: ScoreCell[]) =>
      cells.find(({ gameNumber }) => gameNumber === cell.gameNumber) ?? cell;
    return mergeEdits({
      opened: versionIn(opened),
      edited: versionIn(edited),
      sent: versionIn(sent),
      stored: cell,
    });
  });

export const asSent = ({ opened, edited, sent = opened }: CellEdits): ScoreCell[] =>
  mergeCells(sent, { opened, edited });

const isEmpty = ({ score, perfect, allcover }: ScoreCell) =>
  score === null && !perfect && !allcover;

/** All cells but those that are still empty: somebody else may be entering their scores. */
export const cellsToSave = (stored: ScoreCell[], edits: CellEdits): ScoreCell[] =>
  mergeCells(stored, edits).filter((cell, index) => {
    const before = stored[index];
    return !isEmpty(cell) || (before && !isEmpty(before));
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
