import { lazyScreen } from "@/ui/lazyScreen";
import type { RootRoutes, StackParams } from "@/core/navigation/rootRoute";

import type { Social } from "./types";
import type { RegisterRoutes } from "./signup/routes";

/** The sign-in stack. */
export type AuthRoutes = {
  Login: { ref?: string } | undefined;
  Register: StackParams<RegisterRoutes, { social?: Social }> | undefined;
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
      AuthNavigation: StackParams<AuthRoutes, AuthNavigationParams> | undefined;
      /** Scheme and host of the app that asks, and what it wants back, between commas. */
      TovrinLogin: { authToken: string };
    }
  }
}

export const authRoutes: RootRoutes<"AuthNavigation" | "TovrinLogin"> = {
  AuthNavigation: { screen: lazyScreen(() => import("./signin/AuthNavigation")) },
  TovrinLogin: { screen: lazyScreen(() => import("./signin/TovrinLogin")) },
};
