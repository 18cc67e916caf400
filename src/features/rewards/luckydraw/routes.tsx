/*
 * Declares the four lucky draw screens with their parameters, and loads each one only when it is
 * needed.
 */
import type { RootRoutes } from "@/core/navigation/rootRoute";
import type { Id } from "@/core/wire";
import { lazyScreen } from "@/ui/lazyScreen";

interface LuckyDrawRoutes {
  /** `stoppedAd`: a later screen came back because an advertisement was closed early. */
  LuckyDraw: { eventIdx: Id; rewardType?: string; stoppedAd?: boolean };
  LuckyDrawCard: { eventIdx: Id; rewardType?: string };
  /**
   * The id and the reward are handed from screen to screen, because the event record holds
   * neither.
   */
  LuckyDrawCardPick: { eventIdx: Id; uniqueId: string; rewardPin: number };
  LuckyDrawPin: { eventIdx: Id; rewardPin: number };
}

declare global {
  namespace ReactNavigation {
    // Interface merging adds these names to React Navigation's own list, so its hooks and
    // navigation types know them.
    interface RootParamList extends LuckyDrawRoutes {}
  }
}

/** Left only by the screen's own buttons. */
const options = { headerShown: false, gestureEnabled: false };

export const luckyDrawRoutes: RootRoutes<keyof LuckyDrawRoutes> = {
  LuckyDraw: { screen: lazyScreen(() => import("./LuckyDraw")), options: { headerShown: false } },
  LuckyDrawCard: { screen: lazyScreen(() => import("./LuckyDrawCard")), options },
  LuckyDrawCardPick: { screen: lazyScreen(() => import("./LuckyDrawCardPick")), options },
  LuckyDrawPin: { screen: lazyScreen(() => import("./LuckyDrawPin")), options },
};
