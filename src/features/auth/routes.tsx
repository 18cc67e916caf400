import type { NavigatorScreenParams } from "@react-navigation/native";

import { lazyScreen } from "@/ui/lazyScreen";
import type { RootRoutes } from "@/core/navigation/rootRoute";

import type { Social } from "./records";

/** The sign-in stack. */
export type AuthRoutes = {
  Login: { ref?: string } | undefined;
  Register: { social?: Social } | undefined;
  PasswordReset: undefined;
  FindEmail: undefined;
};

interface AuthNavigationParams {
  /** Opens the stack at sign-up. */
  register?: boolean;
  /** The way back leads to the home tab instead of to the screen before. */
  backToHome?: boolean;
}

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      AuthNavigation:
        (AuthNavigationParams & Partial<NavigatorScreenParams<AuthRoutes>>) | undefined;
    }
  }
}

export const authRoutes: RootRoutes<"AuthNavigation"> = {
  AuthNavigation: { screen: lazyScreen(() => import("./signin/AuthNavigation")) },
};
