import type { NavigatorScreenParams } from "@react-navigation/native";

import { legalRoutes } from "@/features/auth/legal/routes";
import { authRoutes } from "@/features/auth/routes";
import { boardsRoutes } from "@/features/boards/routes";
import { centersRoutes } from "@/features/centers/routes";
import { chatsRoutes } from "@/features/chats/routes";
import { gamesRoutes } from "@/features/games/routes";
import { postsRoutes } from "@/features/posts/routes";
import { mypageRoutes } from "@/features/mypage/routes";
import { centerBoardScreens } from "@/features/posts/center-board/routes";
import { recordsRoutes } from "@/features/records/routes";
import { Default } from "@/ui/headers/Default";
import { lazyScreen } from "@/ui/lazyScreen";

import { config } from "../config";
import type { RootRoute } from "../navigation/rootRoute";
import { TabNavigation, type TabRoutes } from "./TabNavigation";

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      Main: NavigatorScreenParams<TabRoutes> | undefined;
      Gallery: { section?: string } | undefined;
    }
  }
}

/** The root stack, first route first. */
export const rootRoutes: Readonly<Record<string, RootRoute>> = {
  Main: { screen: TabNavigation, options: { header: () => <Default /> } },
  ...authRoutes,
  ...boardsRoutes,
  ...centersRoutes(centerBoardScreens),
  ...chatsRoutes,
  ...gamesRoutes,
  ...legalRoutes,
  ...postsRoutes,
  ...mypageRoutes,
  ...recordsRoutes,
  ...(config.app.env === "production"
    ? {}
    : { Gallery: { screen: lazyScreen(() => import("@/ui/gallery/Gallery")) } }),
};
