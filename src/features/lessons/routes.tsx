import type { NavigatorScreenParams } from "@react-navigation/native";

import type { RootRoutes, StackParams } from "@/core/navigation/rootRoute";
import type { Id } from "@/core/wire";
import type { GatewayResponse } from "@/platform/checkout/types";
import { lazyScreen } from "@/ui/lazyScreen";

export type LessonTabs = {
  Home: { paymentResult?: GatewayResponse | null } | undefined;
  List: { styleId?: number | null } | undefined;
};

export type LessonRoutes = {
  Main: NavigatorScreenParams<LessonTabs> | undefined;
  List: LessonTabs["List"];
  Show: { lesson: { id: Id; title?: string; liked?: boolean } };
  Status: { classRegistId: Id };
  Regist: undefined;
  CashHistory: undefined;
};

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      LessonNavigator: StackParams<LessonRoutes> | undefined;
    }
  }
}

export const lessonsRoutes: RootRoutes<"LessonNavigator"> = {
  LessonNavigator: {
    screen: lazyScreen(() => import("./LessonNavigator")),
    options: { headerShown: false },
  },
};
