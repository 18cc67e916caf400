/*
 * Answers the member's pin total and the pins about to lapse, both from pinsOf.
 */
import type { BluepinInfo } from "../../src/core/store/types.ts";
import { apiv2 } from "../routes.ts";
import { pinsOf } from "./pins.ts";

apiv2.get("bluepin/balances", {}, ({ member }): BluepinInfo => {
  const { total, lapsing } = pinsOf(member.id);
  return { totalBalance: total, weekExpiredPin: lapsing };
});
