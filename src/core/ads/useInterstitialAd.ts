import { useState } from "react";

import { useInFront } from "@/core/navigation/useInFront";
import { advertisements } from "@/platform/advertisements";
import type { AdOptions } from "@/platform/advertisements/types";

import { presentAd } from "./presentAd";

interface InterstitialAdRequest {
  adUnitId: string;
  options: AdOptions;
  onClosed?: () => void;
  onError?: () => void;
}

/** Advertisements that fill the screen and reward nothing. */
export function useInterstitialAd() {
  const [adLoading, setAdLoading] = useState(false);
  const inFront = useInFront();

  /** Completes when the advertisement is on screen or has failed, not when it closes. */
  async function showAds({ adUnitId, options, onClosed, onError }: InterstitialAdRequest) {
    setAdLoading(true);
    await presentAd(advertisements.interstitial(adUnitId, options), inFront, (event) => {
      setAdLoading(false);
      if (event === "closed") onClosed?.();
      if (event === "failed") onError?.();
    });
    setAdLoading(false);
  }

  return { adLoading, showAds };
}
