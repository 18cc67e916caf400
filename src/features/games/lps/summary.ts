/*
 * Turns the server's summary, where figures and games may be missing or null, into complete values
 * for display. readSummary fills absent figures with 0 and passes the games through readGame,
 * which builds ten frame cells whatever length the lists have.
 */
import { unreadable } from "@/features/records/shared/laneGames";

import type { LpsRecordSummary, LpsSummaryGame } from "./types";

const readGame = ({ frames, scores, ...game }: LpsSummaryGame) => ({
  ...game,
  frames: Array.from({ length: 10 }, (_, index) => {
    // A frame such as "9/" becomes the marks "9" and "/"; a missing, blank or unreadable one
    // becomes an empty list.
    const marks = frames?.[index]?.trim() ?? "";
    return { marks: marks === unreadable ? [] : [...marks], total: String(scores?.[index] ?? "") };
  }),
  finalScore: String(scores?.[9] || 0),
});

/** The server's summary in the form of the records' cards; a missing figure is 0. */
export const readSummary = (summary: LpsRecordSummary) => ({
  average: (summary.average ?? 0).toFixed(1),
  sum: summary.sum ?? 0,
  figures: {
    game_count: summary.gameCount ?? 0,
    highScore: summary.highScore ?? 0,
    lowScore: summary.lowScore ?? 0,
    strike_cnt: summary.strikeCount ?? 0,
    strike_percent: summary.strikePercent ?? 0,
    spare_cnt: summary.spareCount ?? 0,
    spare_percent: summary.sparePercent ?? 0,
    open_frame_cnt: summary.openFrameCount ?? 0,
    open_percent: summary.openPercent ?? 0,
    strike_repeat_cnt: summary.strikeRepeatCount ?? 0,
  },
  games: (summary.games ?? []).map(readGame),
});

export type LaneSummary = ReturnType<typeof readSummary>;
