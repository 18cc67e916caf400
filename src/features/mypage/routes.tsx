/*
 * Registers the screens of the member's own pages and declares the parameters that each of them
 * takes. The declaration types the calls that open a screen, while the record ties the same names
 * to their components and header options. Components are imported through functions, so their
 * modules are loaded separately from this one.
 */
import type { RootRoutes, StackParams } from "@/core/navigation/rootRoute";
import type { Neighbourhood } from "@/core/store/types";
import type { Id } from "@/core/wire";
import type { PickedCenter } from "@/features/centers/types";
import { headerOn, NewTab } from "@/ui/headers/NewTab";
import { lazyScreen } from "@/ui/lazyScreen";

import { FriendsSettingsButton } from "./friends/FriendsSettingsButton";
import type { QaRoutes } from "./inquiries/types";

declare global {
  // TypeScript merges this interface with other declarations of the same name, so a feature can
  // add its screens without editing a central list.
  namespace ReactNavigation {
    interface RootParamList {
      /** The parameters are what the residence search and the centre picker hand back. */
      UserLocationEdit: { residence?: Neighbourhood; center?: PickedCenter } | undefined;
      SearchKakaoPost: undefined;
      FriendsIndex: { recommend?: boolean } | undefined;
      FriendsSearch: undefined;
      FriendsSettings: undefined;
      PushesIndex: undefined;
      /**
       * Both the parameters as a whole and qa_idx within them may be left out.
       */
      QaNavigation: StackParams<QaRoutes, { qa_idx?: Id }> | undefined;
    }
  }
}

/**
 * A new screen needs its name in three places: the parameter list above, this union and the record
 * itself.
 */
export const mypageRoutes: RootRoutes<
  | "UserLocationEdit"
  | "SearchKakaoPost"
  | "FriendsIndex"
  | "FriendsSearch"
  | "FriendsSettings"
  | "PushesIndex"
  | "QaNavigation"
> = {
  UserLocationEdit: {
    screen: lazyScreen(() => import("./locations/UserLocationEdit")),
    options: headerOn("slate50"),
  },
  SearchKakaoPost: { screen: lazyScreen(() => import("./locations/SearchKakaoPost")) },
  FriendsIndex: {
    screen: lazyScreen(() => import("./friends/FriendsIndex")),
    options: {
      header: ({ navigation }) => (
        <NewTab navigation={navigation} right={<FriendsSettingsButton />} />
      ),
    },
  },
  FriendsSearch: { screen: lazyScreen(() => import("./friends/FriendsSearch")) },
  FriendsSettings: { screen: lazyScreen(() => import("./friends/FriendsSettings")) },
  PushesIndex: {
    screen: lazyScreen(() => import("./pushes/PushesIndex")),
    options: { title: "알림" },
  },
  QaNavigation: { screen: lazyScreen(() => import("./inquiries/QaNavigation")) },
};
