import { useState } from "react";

import { useInFront } from "@/core/navigation/useInFront";
import { flash } from "@/core/utils/flash";
import { advertisements } from "@/platform/advertisements";
import type { AdOptions } from "@/platform/advertisements/types";

import { presentAd } from "./presentAd";

interface RewardedAdRequest {
  adUnitId: string;
  options: AdOptions;
  /** Watched to the end and closed; without it a toast tells of the reward. */
  onEarnReward?: () => void;
  onClosed?: (earned: boolean) => void;
  onError?: () => void;
}

/** Advertisements whose watching is rewarded. */
export function useRewardedAd() {
  const [rewardAdLoading, setRewardAdLoading] = useState(false);
  const [extraRewarded, setExtraRewarded] = useState(false);
  const inFront = useInFront();

  /** Completes when the advertisement is on screen or has failed, not when it closes. */
  async function showRewardAds(request: RewardedAdRequest): Promise<void> {
    const { adUnitId, options, onClosed, onError } = request;
    const { onEarnReward = () => flash("적립이 완료되었습니다.") } = request;
    let earned = false;

    setRewardAdLoading(true);
    await presentAd(advertisements.rewardedInterstitial(adUnitId, options), inFront, (event) => {
      setRewardAdLoading(false);
      if (event === "earned") {
        earned = true;
        setExtraRewarded(true);
      } else if (event === "closed") {
        if (earned) onEarnReward();
        onClosed?.(earned);
      } else {
        onError?.();
      }
    });
    setRewardAdLoading(false);
  }

  return { rewardAdLoading, showRewardAds, extraRewarded, setExtraRewarded };
}
