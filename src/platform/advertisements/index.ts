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
      const outcome = scripted("advertisement") === "fail" ? "failed" : "loaded";
      // Its script is part of the loading: once `show` is called, the app takes it to be on screen.
      import("./watchAdvertisement").then(
        () => setTimeout(tell, LOADING, outcome),
        () => tell("failed"),
      );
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
