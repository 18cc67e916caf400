/*
 * Answers whether a member may watch an advertisement for an action, by running the offer
 * registered for it in adOffers; an unknown action is refused.
 */
import { z } from "zod";

import type { AdRewardValidity } from "../../../src/features/rewards/types.ts";
import { setting } from "../../core/settings.ts";
import { refuse } from "../../refusal.ts";
import { apiv2 } from "../../routes.ts";
import { adOffers } from "../advertisements.ts";

/** The network's units by action, where an operator has entered them. */
const units = setting<Record<string, { android: string; ios: string }>>("advertisement-units", {});

const query = z.object({ action: z.string(), "unique-id": z.string().optional() });

apiv2.get("admob/reward/valid", { query }, ({ query, member }): AdRewardValidity => {
  const { action } = query;
  const offer = adOffers.get(action) ?? refuse("지금은 볼 수 있는 광고가 없습니다.");
  const { valid, pin = 0 } = offer(member.id, query["unique-id"]);
  // An action without an entry gets unit names built from it, such as android/adview and
  // ios/adview.
  const { android = `android/${action}`, ios = `ios/${action}` } = units.read()[action] ?? {};
  return { valid, pin, android: { adUnitId: android }, ios: { adUnitId: ios } };
});
