/*
 * Holds the arithmetic and the selection rules of an entry as pure functions. An entry is a run of
 * neighbouring games that are all still open, and both the choice by tap and the explanation for a
 * missing choice rest on that one test.
 */
import { clamp } from "@/core/utils/numbers";

import type { SoloEntry } from "../types";
import type { SoloPracticeGame } from "./types";

export const GAMES_PER_ENTRY = 3;

export const UNAVAILABLE = "해당기록을 선택할 수 없습니다.\n다른기록을 선택해주세요.";

type Scored = Partial<Pick<SoloEntry, "scores" | "handicap" | "sum" | "average">>;

/** An entry's figures with its handicap added. */
export function shownValues({ scores, ...entry }: Scored) {
  const handicap = entry.handicap ?? 0;
  return {
    games: scores ? scores.split(",").map((score) => parseInt(score, 10) + handicap) : [],
    average: ((entry.average ?? 0) + handicap).toFixed(1),
    total: Math.round((entry.sum ?? 0) + GAMES_PER_ENTRY * handicap),
  };
}

export function centerLabel({ centers, centerIds }: Pick<SoloEntry, "centers" | "centerIds">) {
  // The ids decide whether there is a label and how many centres it counts; the names supply just
  // the first one. Three ids read as the first name and two others.
  if (!centerIds) return "";
  const [first = ""] = (centers ?? "").split(",");
  const others = centerIds.split(",").length - 1;
  return others > 0 ? `${first} 외 ${others}개` : first;
}

type Game = Pick<SoloPracticeGame, "isRecorded">;

const isOpen = (game: Game) => !game.isRecorded;

/** The games that a tap on a position chooses; nothing when one of them is entered already. */
export function runAt<Row extends Game>(games: readonly Row[], index: number): Row[] | undefined {
  // A tap near the end moves the run back so that it stays complete: with five games, a tap on
  // index 4 starts at 2.
  const start = clamp(index, 0, games.length - GAMES_PER_ENTRY);
  const run = games.slice(start, start + GAMES_PER_ENTRY);
  return run.every(isOpen) ? run : undefined;
}

/** Why the open games make no entry. Without any open game there is nothing to explain. */
export function shortageOf(games: readonly Game[]): "tooFew" | "notAdjacent" | undefined {
  const notRecordedCount = games.filter(isOpen).length;
  if (notRecordedCount === 0) return undefined;
  // Has to come before the search below, because runAt returns a shorter run when the list has
  // fewer than three games.
  if (notRecordedCount < GAMES_PER_ENTRY) return "tooFew";
  const isContinueThreeRecord = games.some((_, index) => runAt(games, index));
  return isContinueThreeRecord ? undefined : "notAdjacent";
}

export const getSum = (games: readonly { score: number }[]) =>
  games.reduce((sum, { score }) => sum + score, 0);

export function getAverage(games: readonly { score: number }[]): string {
  const mean = getSum(games) / GAMES_PER_ENTRY;
  // A whole mean has two decimals, others one. No games give "0.00".
  return mean.toFixed(Number.isInteger(mean) ? 2 : 1);
}
