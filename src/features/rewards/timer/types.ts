import type { Id } from "../../../core/wire.ts";
import type { Winner } from "../daily/types.ts";

export interface SecondChallengeEvent {
  /** The member's tries today, 0 to 5. */
  todayDrawCount: number;
  /** The target, in seconds with at most two decimals. */
  answerTime?: number | null;
  winnerList?: Winner[] | null;
}

/** Where the member has stopped the timer: "07.77". */
export interface TimerStop {
  second: string;
}

export interface TimerTry {
  id: Id;
  /** "pin", or anything else for the partner shop's coupon. */
  rewardType?: string | null;
}

/** Names the gift of a hit. */
export interface Reward {
  eventIdx: Id;
  /** The try that hit. */
  sceIdx?: Id;
  rewardType?: string;
}

export interface RewardAnswer {
  result?: boolean;
  data?: { rewardCount?: number } | null;
}
