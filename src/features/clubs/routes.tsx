/*
 * Declares the clubs' screens twice over: as parameter types, which are merged into React
 * Navigation's global list, and as the table that gives each root screen its component and
 * options. `ClubsNavigation` is itself a stack, so its entry combines the club's own parameters
 * with the routes inside it.
 */
import type { RootRoutes, StackParams } from "@/core/navigation/rootRoute";
import type { Id } from "@/core/wire";
import type { PickedCenter } from "@/features/centers/types";
import { ClubListHeader } from "@/ui/headers/ClubListHeader";
import { lazyScreen } from "@/ui/lazyScreen";

import type { AdminParams, AdminRoutes } from "./admin/routes";
import type { BoardParams, BoardRoutes } from "./boards/routes";
import type { UnauthCreateParams } from "./shared/UnauthCreate";

interface ClubParams {
  club_idx: Id;
  /** The club has just been founded: the administration greets its master. */
  created?: boolean;
  /** Handed back by the club's chat room. */
  readed?: boolean;
}

/** Its screens read the club's id with `useStackId("clubId")`. */
type ClubRoutes = {
  Show: undefined;

  HonorsIndex: { club_idx: Id };

  /**
   * May be opened without parameters, unlike the boards' stack below.
   */
  AdminNavigation: StackParams<AdminRoutes, Partial<AdminParams>> | undefined;

  BoardsCreate: object | undefined;
  BoardsNavigation: StackParams<BoardRoutes, BoardParams>;

  UnauthCreate: UnauthCreateParams;
};

/**
 * The imports make this a module, so the interface can only be extended from inside `declare
 * global`.
 */
declare global {
  namespace ReactNavigation {
    interface RootParamList {
      /**
       * The centre is optional: founding a club can start with one already picked or with none.
       */
      ClubsCreate: { center?: PickedCenter } | undefined;
      ClubsNavigation: StackParams<ClubRoutes, ClubParams>;
      ClubsIndex: undefined;
      ClubsSearch: undefined;
    }
  }
}

/**
 * The names must agree with those in `RootParamList` above. Each `import()` sits inside a
 * function, so reading this table does not yet load the screens.
 */
export const clubsRoutes: RootRoutes<
  "ClubsIndex" | "ClubsSearch" | "ClubsCreate" | "ClubsNavigation"
> = {
  ClubsCreate: {
    screen: lazyScreen(() => import("./create/ClubsCreate")),
    options: { headerShown: false },
  },
  ClubsIndex: {
    screen: lazyScreen(() => import("./list/ClubsIndex")),
    options: { header: ({ navigation }) => <ClubListHeader navigation={navigation} /> },
  },
  ClubsSearch: { screen: lazyScreen(() => import("./search/ClubsSearch")) },
  ClubsNavigation: { screen: lazyScreen(() => import("./ClubsNavigation")) },
};
