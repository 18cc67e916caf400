/*
 * Declares the parameters of the timer game's screens and maps each name to a screen that is
 * loaded lazily. The parameter types are merged into React Navigation's global list, so typed
 * navigation knows these names, and the route table is keyed by the same interface.
 */
import { needsParam } from "@/core/navigation/needsParam";
import type { RootRoutes } from "@/core/navigation/rootRoute";
import type { Id } from "@/core/wire";
import { lazyScreen } from "@/ui/lazyScreen";

import type { Reward } from "./types";

interface TimerRoutes {
  SecondChallenge: {
    eventIdx: Id;
    rewardType?: string;
    /** The advertisement that pays out a hit was closed early. */
    stoppedSuccesAd?: boolean;
    /** The advertisement that unlocks a retry was closed early. */
    stoppedFailAd?: boolean;
  };
  SecondChallengeTimer: {
    eventIdx: Id;
    /**
     * May be null or absent; the timer screen then takes the time from the event.
     */
    answerTime?: number | null;
    rewardType?: string;
    seed?: number;
  };
  SecondChallengeReward: Reward;
  SecondChallengeTessavo: Reward;
  SecondChallengePin: Reward;
}

declare global {
  namespace ReactNavigation {
    interface RootParamList extends TimerRoutes {}
  }
}

/** Left only by the screen's own buttons. */
const options = { headerShown: false, gestureEnabled: false };

/**
 * The key type demands an entry for each name in `TimerRoutes`, so a route added there without a
 * screen fails to compile. The three reward screens are wrapped in `needsParam` for `eventIdx`,
 * which their claims and queries are built on.
 */
export const timerRoutes: RootRoutes<keyof TimerRoutes> = {
  SecondChallenge: {
    screen: lazyScreen(() => import("./SecondChallenge")),
    options: { headerShown: false },
  },
  SecondChallengeTimer: { screen: lazyScreen(() => import("./SecondChallengeTimer")), options },
  SecondChallengeReward: {
    screen: needsParam(
      "eventIdx",
      lazyScreen(() => import("./SecondChallengeReward")),
    ),
    options,
  },
  SecondChallengeTessavo: {
    screen: needsParam(
      "eventIdx",
      lazyScreen(() => import("./SecondChallengeTessavo")),
    ),
    options,
  },
  SecondChallengePin: {
    screen: needsParam(
      "eventIdx",
      lazyScreen(() => import("./SecondChallengePin")),
    ),
    options,
  },
};
