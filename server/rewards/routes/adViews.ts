/*
 * Offers pin advertisements, counts a member's views of today and pays for them. The offer refuses
 * once the limit is reached, and the reward checks it again, since a view can be reported after
 * others have used up the day.
 */
import { z } from "zod";

import type { AdExposure, AdRewardCount } from "../../../src/features/rewards/types.ts";
import { rewardFor } from "../../core/advertisements.ts";
import { setting } from "../../core/settings.ts";
import { apiv2 } from "../../routes.ts";
import { adViewsToday, offerAd, refuseMoreAds } from "../advertisements.ts";
import { payPins } from "../pins.ts";

// Advertisements that are watched for their pins alone.

const VIEWS_A_DAY = 5;
const PINS_A_VIEW = 5;

const isOffered = setting("adview-offered", true);

const query = z.object({ action: z.literal("adview") });

apiv2.get("admob/exposure", { query }, (): AdExposure => ({ valid: isOffered.read() }));

apiv2.get("admob/reward/count", { query }, ({ member }): AdRewardCount => ({
  count: Math.min(adViewsToday(member.id, "adview"), VIEWS_A_DAY),
}));

offerAd("adview", (memberId) => {
  if (adViewsToday(memberId, "adview") >= VIEWS_A_DAY) refuseMoreAds();
  return { valid: isOffered.read(), pin: PINS_A_VIEW };
});

rewardFor("adview", ({ memberId, once }) => {
  // The view being paid is already in the count, hence <= here but >= in the offer: the fifth sees
  // 5 and pays, the sixth sees 6.
  if (isOffered.read() && adViewsToday(memberId, "adview") <= VIEWS_A_DAY)
    payPins(memberId, { amount: PINS_A_VIEW, title: "영상 광고 시청", once });
});
