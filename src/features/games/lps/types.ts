import type { Id } from "../../../core/wire.ts";
import type { ClubRecordId, LpsGame, ScoreRecordAnswer } from "../../records/types.ts";

export interface LpsSummaryGame extends Pick<LpsGame, "indate" | "intime" | "lane" | "mode"> {
  /** The marks of the ten frames. */
  frames?: (string | null)[] | null;
  /** The running score after each of them. */
  scores?: (number | string | null)[] | null;
}

/** What the lane games of one record come to. Rates are in percent. */
export interface LpsRecordSummary {
  average?: number | null;
  sum?: number | null;
  gameCount?: number | null;
  highScore?: number | null;
  lowScore?: number | null;
  strikeCount?: number | null;
  strikePercent?: number | null;
  spareCount?: number | null;
  sparePercent?: number | null;
  openFrameCount?: number | null;
  openPercent?: number | null;
  /** The longest run of strikes. */
  strikeRepeatCount?: number | null;
  games?: LpsSummaryGame[] | null;
}

/** The games go whole, in the form they came in. */
export interface LaneGameLink extends ClubRecordId {
  lpsData: Pick<LpsGame, "sidx">[];
}

export interface RecordDetailAnswer extends ScoreRecordAnswer {
  center_idx: Id;
  /** "HH:mm" */
  game_time?: string | null;
}
