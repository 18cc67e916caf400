import type { StackNavigationOptions } from "@react-navigation/stack";

import type { RootRoutes } from "@/core/navigation/rootRoute";
import { classes } from "@/core/styles";
import { NewTab } from "@/ui/headers/NewTab";
import { lazyScreen } from "@/ui/lazyScreen";

import type { UsersPostsTab } from "../posts/types";

interface ProfileRoutes {
  Profile: undefined;
  ProfileEdit: undefined;
  Withdrawal: undefined;
  UsersPosts: { screen?: UsersPostsTab } | undefined;
}

declare global {
  namespace ReactNavigation {
    interface RootParamList extends ProfileRoutes {}
  }
}

const onSlate: StackNavigationOptions = {
  header: ({ navigation }) => <NewTab navigation={navigation} style={classes("bg-slate50")} />,
};

export const profileRoutes: RootRoutes<keyof ProfileRoutes> = {
  Profile: { screen: lazyScreen(() => import("./Profile")), options: onSlate },
  ProfileEdit: { screen: lazyScreen(() => import("../edit/ProfileEdit")), options: onSlate },
  Withdrawal: { screen: lazyScreen(() => import("../withdrawal/Withdrawal")) },
  UsersPosts: { screen: lazyScreen(() => import("../posts/UsersPosts")) },
};
