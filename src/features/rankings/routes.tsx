/*
 * Adds the RankingSearch screen, which takes no parameters, to the navigation types and the
 * routes; its code loads lazily.
 */
import type { RootRoutes } from "@/core/navigation/rootRoute";
import { lazyScreen } from "@/ui/lazyScreen";

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      RankingSearch: undefined;
    }
  }
}

export const rankingsRoutes: RootRoutes<"RankingSearch"> = {
  RankingSearch: { screen: lazyScreen(() => import("./search/RankingSearch")) },
};
