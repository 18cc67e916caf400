import dayjs from "dayjs";

import { now } from "@/core/clock";
import { highestScore } from "@/core/utils/score";
import { type Flag, type Id, toFlag } from "@/core/wire";

import type { LpsRecordGame } from "../types";
import { mostGames } from "../shared/score";
import type { FoundGame } from "../shared/foundGames";
import type { NewPractice, PracticeRecord, TypedGames } from "./types";

/** What the form holds, whichever way the games are entered. */
export interface PracticeFields {
  center_idx: Id | undefined;
  center_name: string;
  game_date: string;
  memo: string;
  game_count: number;
  /** Typed games. A slot that was never touched is undefined. */
  record: {
    score: (string | undefined)[];
    allCover: (Flag | undefined)[];
    perfect: (Flag | undefined)[];
  };
  /** Picked games of the lane machines, and what they are searched by. */
  lpsData: (FoundGame | LpsRecordGame)[];
  bname: string;
  lane: string | null;
  intime: string | null;
  endtime: string | null;
}

export const longestMemo = 200;

export const dayText = (date: Date) => dayjs(date).format("YYYY-MM-DD");

export const newPractice = (): PracticeFields => ({
  center_idx: undefined,
  center_name: "",
  game_date: dayText(now()),
  memo: "",
  game_count: 1,
  record: { score: [], allCover: [], perfect: [] },
  lpsData: [],
  bname: "",
  lane: null,
  intime: null,
  endtime: null,
});

const numbers = Array.from({ length: mostGames }, (_, index) => index + 1);

export function fieldsOf(practice: PracticeRecord): PracticeFields {
  const [laneGame] = practice.lpsData;
  return {
    center_idx: practice.center_idx || undefined,
    center_name: practice.center_name,
    game_date: practice.game_date,
    memo: practice.memo,
    game_count: practice.game_count,
    record: laneGame
      ? newPractice().record
      : {
          score: numbers.map((number) => {
            const score = practice[`game${number}_score`] ?? "";
            return score === "0" ? "" : score;
          }),
          allCover: numbers.map((number) => practice[`game${number}_is_allcover`] ?? "F"),
          perfect: numbers.map((number) => practice[`game${number}_is_perfect`] ?? "F"),
        },
    lpsData: practice.lpsData.map((game) => ({
      ...game,
      game_date: game.game_date || game.indate,
    })),
    bname: practice.bname,
    // Lanes are counted from 1: the machine's "07" is the 7 of the list.
    lane: laneGame ? String(Number(laneGame.lane)) : null,
    intime: practice.intime,
    endtime: practice.endtime,
  };
}

const pinsOf = (score: string | undefined) => Number(score) || 0;

const countPlayed = (scores: PracticeFields["record"]["score"]) =>
  scores.map(pinsOf).filter((pins) => pins > 0 && pins <= highestScore).length;

/** A save needs an entry in G1 and at least one score above 0. */
export const hasTypedGames = ({ score }: PracticeFields["record"]) =>
  Boolean(score[0]) && countPlayed(score) > 0;

/** The body of a save with typed games. */
export function typedPractice({ record, ...fields }: PracticeFields): NewPractice {
  const { score, allCover, perfect } = record;
  const touched = numbers.findLast((number) =>
    [score, allCover, perfect].some((slots) => slots[number - 1] !== undefined),
  );
  const games = numbers.slice(0, touched ?? 0).map((number) => ({
    number,
    score: score[number - 1] ?? "",
    allCover: allCover[number - 1] ?? "F",
    perfect: perfect[number - 1] ?? "F",
  }));
  const sent: TypedGames = {};
  for (const { number, score, allCover, perfect } of games) {
    sent[`game${number}_score`] = score;
    sent[`game${number}_is_allcover`] = allCover;
    sent[`game${number}_is_perfect`] = perfect;
  }
  return {
    ...fields,
    ...sent,
    record: {
      score: games.map((game) => game.score),
      allCover: games.map((game) => game.allCover),
      perfect: games.map((game) => game.perfect),
    },
    game_count: countPlayed(score),
    is_lps: "F",
  };
}

/** The body of a save with games of the lane machines. Only a new record sends the time window. */
export function lanePractice(fields: PracticeFields, isNew: boolean): NewPractice {
  const { record: _, lane: __, intime, endtime, ...kept } = fields;
  return {
    ...kept,
    ...(isNew && { intime, endtime }),
    is_lps: "T",
    is_lps_data: toFlag(kept.lpsData.length > 0),
  };
}
