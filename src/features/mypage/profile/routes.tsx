/*
 * Registers the profile screens, each loaded on first use, and adds their names and parameters to
 * the types that `navigate` checks.
 */
import type { RootRoutes } from "@/core/navigation/rootRoute";
import { membersOnly } from "@/core/session/membersOnly";
import { headerOn } from "@/ui/headers/NewTab";
import { lazyScreen } from "@/ui/lazyScreen";

import type { UsersPostsTab } from "../posts/types";

interface ProfileRoutes {
  Profile: undefined;
  ProfileEdit: undefined;
  Withdrawal: undefined;
  /**
   * Opened without a tab, the screen starts on its first one.
   */
  UsersPosts: { screen?: UsersPostsTab } | undefined;
}

/**
 * Interface merging lets this feature add its routes without a central list of types.
 */
declare global {
  namespace ReactNavigation {
    interface RootParamList extends ProfileRoutes {}
  }
}

export const profileRoutes: RootRoutes<keyof ProfileRoutes> = {
  Profile: { screen: lazyScreen(() => import("./Profile")), options: headerOn("slate50") },
  ProfileEdit: {
    screen: lazyScreen(() => import("../edit/ProfileEdit")),
    options: headerOn("slate50"),
  },
  Withdrawal: { screen: lazyScreen(() => import("../withdrawal/Withdrawal")) },
  UsersPosts: { screen: membersOnly(lazyScreen(() => import("../posts/UsersPosts"))) },
};
