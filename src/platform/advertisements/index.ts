import { record, scripted } from "../journey";
import { createListeners } from "./listeners";
import type { AdOptions, Advertisements, FullScreenAd } from "./types";

export { Banner } from "./Banner";

/** The simulated loading time. */
const LOADING = 300;

function createAd(unitId: string, options: AdOptions, isRewarded: boolean): FullScreenAd {
  const { on, tell } = createListeners();
  return {
    on,
    load() {
      record("advertisements", "load", { unitId, isRewarded, options });
      setTimeout(tell, LOADING, scripted("advertisement") === "fail" ? "failed" : "loaded");
    },
    async show() {
      record("advertisements", "show", { unitId, isRewarded });
      const { watchAdvertisement, reportReward } = await import("./watchAdvertisement");
      const isWatched = await watchAdvertisement(isRewarded, scripted("advertisement"));
      if (isRewarded && isWatched) {
        await reportReward(unitId, options);
        tell("earned");
      }
      tell("closed");
    },
  };
}

export const advertisements: Advertisements = {
  // The stand-in has nothing to start.
  initialize: () => undefined,
  rewardedInterstitial: (unitId, options) => createAd(unitId, options, true),
  interstitial: (unitId, options) => createAd(unitId, options, false),
};
