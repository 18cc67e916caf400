/*
 * Describes the reward screens to the root navigator: the params each route takes and, under the
 * same names, its component and options. Each component is given as a function that imports it, so
 * this table has no static import of the screens.
 */
import type { RootRoutes, StackParams } from "@/core/navigation/rootRoute";
import type { Id } from "@/core/wire";
import { headerOn } from "@/ui/headers/NewTab";
import { lazyScreen } from "@/ui/lazyScreen";

export type PointShopRoutes = {
  /** "BuyHighlight" makes the back arrow return to the purchase in that market post. */
  Main: { navigate?: string; post_idx?: Id } | undefined;
};

interface RewardsRoutes {
  PointShop: StackParams<PointShopRoutes> | undefined;
  BluepinHistory: StackParams<Record<"Charge" | "Free" | "Paid", undefined>> | undefined;
  Attendance: undefined;
  Goods: undefined;
}

/**
 * Interfaces merge, so this adds the routes to the global list without replacing those declared
 * elsewhere.
 */
declare global {
  namespace ReactNavigation {
    interface RootParamList extends RewardsRoutes {}
  }
}

/**
 * PointShop hides the header of this level because its own stack gives the inner screen one;
 * otherwise two bars would be shown.
 */
export const rewardsRoutes: RootRoutes<keyof RewardsRoutes> = {
  PointShop: {
    screen: lazyScreen(() => import("./pins/PointShopNavigator")),
    options: { headerShown: false },
  },
  BluepinHistory: {
    screen: lazyScreen(() => import("./pins/BluepinHistoryNavigator")),
    options: headerOn("slate50"),
  },
  Attendance: {
    screen: lazyScreen(() => import("./attendance/Attendance")),
    options: { ...headerOn("slate50"), title: "출석체크" },
  },
  Goods: { screen: lazyScreen(() => import("./goods/Goods")), options: { title: "굿즈" } },
};
