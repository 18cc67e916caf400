import { changesOf, mergeEdits } from "@/core/utils/changes";

import type { Figure } from "../types";

interface Scored {
  score?: Figure;
}

/** What a member has made of a bowler's result in one game. */
export interface Edit<Result> {
  /** As the server had it when the member began to change it. */
  opened: Result;
  edited: Result;
  /** What a save has tried to make of it: the server may hold it. */
  sent?: Result;
}

export type Edits<Result> = Record<string, Edit<Result> | undefined>;

/** What is stored may be a number, and what is typed is text. */
const isSame = (one: Scored, other: Scored) =>
  String(one.score ?? "") === String(other.score ?? "");

/**
 * The result as the server has it by now, under what the member has changed. Emptying a score takes away
 * only one that was seen or sent here: what somebody else has entered since stays.
 */
export function resultOf<Result extends Scored>(stored: Result, edit?: Edit<Result>): Result {
  if (!edit) return stored;
  const { opened, sent = opened } = edit;
  const result = mergeEdits({ ...edit, stored });
  const isNews = !isSame(stored, opened) && !isSame(stored, sent);
  return isSame(result, {}) && isNews ? { ...result, score: stored.score } : result;
}

/** What was typed and taken back is no edit, unless the server may hold it. */
export function editResult<Result extends Scored>(
  edits: Edits<Result>,
  key: string,
  stored: Result,
  change: Partial<Result>,
): Edits<Result> {
  const before = edits[key];
  const shown = resultOf(stored, before);
  // What shows as it is stored has been seen: the next change of it begins there.
  const opened = { ...stored };
  if (before) for (const name in changesOf(stored, shown)) opened[name] = before.opened[name];
  const edited = { ...shown, ...change };
  if (isSame(edited, opened)) edited.score = opened.score;
  const isEdit = before?.sent || Object.keys(changesOf(opened, edited)).length > 0;
  return { ...edits, [key]: isEdit ? { ...before, opened, edited } : undefined };
}

export const asSent = <Result>(edits: Edits<Result>): Edits<Result> =>
  Object.fromEntries(
    Object.entries(edits).map(([key, edit]) => [key, edit && { ...edit, sent: edit.edited }]),
  );
