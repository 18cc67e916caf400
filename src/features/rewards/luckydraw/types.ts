import type { Winner } from "../daily/types.ts";

export interface LuckyDrawEvent {
  /** The member's confirmed draws today: 0, 1 or 2. */
  todayDrawCount: number;
  maxReward: number;
  /** With "auto" the home names the largest prize. */
  rewardType: string;
  winnerList?: Winner[] | null;
}

/** Names a draw; the phone makes it up. */
export interface CardDrawId {
  uid: string;
}

export interface CardDraw {
  /** In pins. */
  reward: number;
}
