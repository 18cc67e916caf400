/*
 * Registers the mission screens and the parameters each accepts. Each screen's module is imported
 * through lazyScreen, so this table does not import the screens directly.
 */
import type { RootRoutes } from "@/core/navigation/rootRoute";
import type { Id } from "@/core/wire";
import { headerOn } from "@/ui/headers/NewTab";
import { lazyScreen } from "@/ui/lazyScreen";

import type { MissionInfo } from "./types";

/**
 * Merges these names into the global parameter list of React Navigation; a new screen needs an
 * entry here and one in the table below.
 */
declare global {
  namespace ReactNavigation {
    interface RootParamList {
      MissionMain: undefined;
      MissionShow: { missionId?: Id; mission?: MissionInfo };
      MissionSoloRegist: { mission?: MissionInfo };
    }
  }
}

export const missionsRoutes: RootRoutes<"MissionMain" | "MissionShow" | "MissionSoloRegist"> = {
  MissionMain: {
    screen: lazyScreen(() => import("./list/MissionMain")),
    options: { headerShown: false },
  },
  MissionShow: {
    screen: lazyScreen(() => import("./show/MissionShow")),
    options: { headerShown: false },
  },
  MissionSoloRegist: {
    screen: lazyScreen(() => import("./solo/Regist")),
    options: headerOn("slate50"),
  },
};
