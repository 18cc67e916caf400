import type { Id } from "../../../core/wire.ts";

export interface Winner {
  name: string;
  /** Pins won; only the card draw has it. */
  rewardCount?: number | null;
}

/** The card draw or the timer challenge of today, as the list of free pins names it. */
export interface DailyEventSummary {
  result: boolean;
  data?:
    | { id: Id; rewardType?: string; title?: string; subTitle?: string; todayDrawCount?: number }[]
    | null;
}
