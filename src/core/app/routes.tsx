/*
 * Joins the route tables of the features into one record for the root stack, with the tabs as its
 * first entry. The order of the spreads matters: a name that stands in two tables takes the later
 * screen but keeps the earlier place. `centersRoutes` is a function and gets the center-board
 * screens from here. Unless `config.app.env` is "production", `Gallery` comes last and loads its
 * module lazily.
 */
import type { NavigatorScreenParams } from "@react-navigation/native";

import { legalRoutes } from "@/features/auth/legal/routes";
import { authRoutes } from "@/features/auth/routes";
import { boardsRoutes } from "@/features/boards/routes";
import { centersRoutes } from "@/features/centers/routes";
import { chatsRoutes } from "@/features/chats/routes";
import { gamesRoutes } from "@/features/games/routes";
import { clubsRoutes } from "@/features/clubs/routes";
import { lessonsRoutes } from "@/features/lessons/routes";
import { meetupsRoutes } from "@/features/meetups/routes";
import { leaguesRoutes } from "@/features/leagues/routes";
import { missionsRoutes } from "@/features/missions/routes";
import { postsRoutes } from "@/features/posts/routes";
import { profileRoutes } from "@/features/mypage/profile/routes";
import { mypageRoutes } from "@/features/mypage/routes";
import { centerBoardScreens } from "@/features/posts/center-board/routes";
import { rankingsRoutes } from "@/features/rankings/routes";
import { recordsRoutes } from "@/features/records/routes";
import { festivalRoutes } from "@/features/rewards/festival/routes";
import { luckyDrawRoutes } from "@/features/rewards/luckydraw/routes";
import { timerRoutes } from "@/features/rewards/timer/routes";
import { rewardsRoutes } from "@/features/rewards/routes";
import { shopRoutes } from "@/features/rewards/shop/routes";
import { Default } from "@/ui/headers/Default";
import { lazyScreen } from "@/ui/lazyScreen";

import { config } from "../config";
import type { RootRoute } from "../navigation/rootRoute";
import { TabNavigation, type TabRoutes } from "./TabNavigation";

/**
 * Merges with React Navigation's own global interface, against which its hooks check route names
 * and params when no other type is given.
 */
declare global {
  namespace ReactNavigation {
    interface RootParamList {
      /**
       * `undefined` lets `Main` be opened without params; with them, `screen` names the tab to
       * show inside it.
       */
      Main: NavigatorScreenParams<TabRoutes> | undefined;
      /**
       * The type exists in every build, the route only outside production.
       */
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
  ...clubsRoutes,
  ...gamesRoutes,
  ...legalRoutes,
  ...lessonsRoutes,
  ...meetupsRoutes,
  ...leaguesRoutes,
  ...missionsRoutes,
  ...postsRoutes,
  ...mypageRoutes,
  ...profileRoutes,
  ...rankingsRoutes,
  ...recordsRoutes,
  ...rewardsRoutes,
  ...luckyDrawRoutes,
  ...timerRoutes,
  ...festivalRoutes,
  ...shopRoutes,
  ...(config.app.env === "production"
    ? {}
    : { Gallery: { screen: lazyScreen(() => import("@/ui/gallery/Gallery")) } }),
};
