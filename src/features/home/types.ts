import type { Id } from "../../core/wire.ts";
import type { BoardPost } from "../posts/types.ts";

export interface HomeData {
  freeBoard?: BoardPost[] | null;
}

export interface HomeAnswer {
  data?: HomeData | null;
}

/** A club's answer to the member's join request. */
export interface ClubResult {
  pm_idx: Id;
  result: boolean;
  club_idx: Id;
  club_name: string;
}

/** The answer to a partner-center application: "T" is completed, anything else on hold. */
export interface CenterResult {
  pm_idx: Id;
  auth_result?: string | null;
  center_idx: Id;
  center_name: string;
}

export interface HomePushNotice {
  data?: ClubResult | null;
  center_data?: CenterResult | null;
}

/** Marks a result as shown. */
export interface ShownNotice {
  pm_idx: Id;
}

export interface PinBalances {
  /** Purchased pins. */
  balance?: number | null;
  /** Free pins. */
  rewardBalance?: number | null;
}

/** Whether an answer to one of the member's inquiries is unread. */
export type UnreadAnswer = boolean;
