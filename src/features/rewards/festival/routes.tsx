/*
 * Defines the Festival route: its screen is imported lazily, and `tabIdx` starts at 0 when the
 * caller gives none.
 */
import type { RootRoutes } from "@/core/navigation/rootRoute";
import type { Id } from "@/core/wire";
import { lazyScreen } from "@/ui/lazyScreen";

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      Festival: { tabIdx?: Id } | undefined;
    }
  }
}

export const festivalRoutes: RootRoutes<"Festival"> = {
  Festival: { screen: lazyScreen(() => import("./Festival")), initialParams: { tabIdx: 0 } },
};
