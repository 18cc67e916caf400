import { Platform } from "react-native";

import { config } from "@/core/config";
import type { Id } from "@/core/wire";
import type { AdOptions } from "@/platform/advertisements/types";

import type { AdRewardAction, AdRewardCustomData, AdRewardValidity } from "../types";

/** The network knows two platforms; a browser counts as Android. */
const platform = Platform.OS === "ios" ? "ios" : "android";

export type AdDetails = Pick<AdRewardCustomData, "attendanceId" | "missionid">;

export const adUnitOf = (validity: AdRewardValidity): string => validity[platform]?.adUnitId ?? "";

/** The unit of a draw's extra entry, for which the server is not asked. */
export const getRewardedAdUnitId = (): string => config.drawAdUnit[platform];

/** The options of a rewarded advertisement: the network tells the server who watched it for what. */
export function rewardedAdOptions(
  memberId: Id,
  action: AdRewardAction,
  details?: AdDetails,
): AdOptions {
  const customData: AdRewardCustomData = { platform, unit: "pin", action, ...details };
  return {
    requestNonPersonalizedAdsOnly: true,
    serverSideVerificationOptions: {
      userId: String(memberId),
      customData: JSON.stringify(customData),
    },
  };
}
