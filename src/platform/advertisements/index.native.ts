import { withSystemSheet } from "../systemSheet";
import { createListeners } from "./listeners";
import { hasNetwork, loadNetwork, type Network } from "./network";
import type { AdEvent, AdOptions, Advertisements, FullScreenAd } from "./types";

export { Banner } from "./Banner";

/** The network's names of the events; those of rewarded advertisements are longer. */
const events: Partial<Record<string, AdEvent>> = {
  loaded: "loaded",
  rewarded_loaded: "loaded",
  rewarded_earned_reward: "earned",
  closed: "closed",
  error: "failed",
};

let started: Promise<Network> | undefined;

/** The AdMob SDK is initialised once, at the latest with the first advertisement. */
async function start(): Promise<Network> {
  const network = await loadNetwork();
  await network.default().initialize();
  return network;
}

function createAd(unitId: string, options: AdOptions, isRewarded: boolean): FullScreenAd {
  const { on, tell } = createListeners();
  let show: () => Promise<void> = async () => undefined;

  const handleEvent = ({ type }: { type: string }) => {
    const event = events[type];
    if (event) tell(event);
  };

  async function load() {
    if (!hasNetwork) throw new Error("advertisements are off");
    started ??= start();
    const { InterstitialAd, RewardedInterstitialAd } = await started;
    if (isRewarded) {
      const ad = RewardedInterstitialAd.createForAdRequest(unitId, options);
      ad.addAdEventsListener(handleEvent);
      show = () => ad.show();
      ad.load();
    } else {
      const ad = InterstitialAd.createForAdRequest(unitId, options);
      ad.addAdEventsListener(handleEvent);
      show = () => ad.show();
      ad.load();
    }
  }

  const fail = () => tell("failed");

  // A dialog that offered the advertisement would lie above it.
  const showUntilGone = () =>
    new Promise<void>((resolve) => {
      on("closed", resolve);
      on("failed", resolve);
      show().catch(fail);
    });

  return {
    on,
    load: () => void load().catch(fail),
    show: () => void withSystemSheet(showUntilGone),
  };
}

export const advertisements: Advertisements = {
  initialize() {
    // A failure shows when an advertisement is asked for.
    if (hasNetwork) (started ??= start()).catch(() => undefined);
  },
  rewardedInterstitial: (unitId, options) => createAd(unitId, options, true),
  interstitial: (unitId, options) => createAd(unitId, options, false),
};
