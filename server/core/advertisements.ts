import { now } from "../clock.ts";
import { insert } from "../store.ts";

/** An advertisement that a member watched to its end. */
export interface AdView {
  memberId: number;
  /** What it was watched for, such as "lucky-draw". */
  action: string;
  /** What the app added: which draw, which mission. */
  details: Record<string, unknown>;
  /** Unique for each view, for a payout that happens once. */
  once: string;
}

type Reward = (view: AdView) => void;
const rewards = new Map<string, Reward>();

/** States what watching for an action brings; the app itself is never believed. */
export const rewardFor = (action: string, reward: Reward) => void rewards.set(action, reward);

export function countAdView(view: AdView): void {
  const { memberId, action, once } = view;
  insert("ad_views", { member_id: memberId, action, once, seen_at: now() });
  rewards.get(action)?.(view);
}
