import type { AdRewardAction } from "../../src/features/rewards/types.ts";
import { today } from "../clock.ts";
import { refuse } from "../refusal.ts";
import { one } from "../store.ts";

/** Says whether a member may watch an advertisement now, and the pins it pays; it may `refuse`. */
type Offer = (memberId: number, uniqueId?: string) => { valid: boolean; pin?: number };

export const adOffers = new Map<string, Offer>();

/**
 * States how "admob/reward/valid" answers for an action. That is only advice to the app: a payout,
 * stated with `rewardFor`, checks its limits again.
 */
export const offerAd = (action: AdRewardAction, offer: Offer) => void adOffers.set(action, offer);

/** The app recognises this text. */
export const refuseMoreAds = () => refuse("오늘 시청 가능한 횟수를 초과하였습니다.");

/** The verified views since the start of a day. */
export const adViewsSince = (day: string, memberId: number, action: AdRewardAction): number =>
  one<{ views: number }>`
    select count(*) as views from ad_views
    where member_id = ${memberId} and action = ${action} and seen_at >= ${day}`?.views ?? 0;

/** Inside `rewardFor` the view being rewarded is among them. */
export const adViewsToday = (memberId: number, action: AdRewardAction): number =>
  adViewsSince(today(), memberId, action);
