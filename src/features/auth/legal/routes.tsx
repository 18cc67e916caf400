import type { RootRoutes } from "@/core/navigation/rootRoute";
import { lazyScreen } from "@/ui/lazyScreen";

import type { LegalText } from "../types";

interface Accept {
  /** The text can be agreed to, which leads back to the sign-up. */
  accept?: boolean;
}

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      Terms: (Accept & { type?: LegalText }) | undefined;
      Privacy: Accept | undefined;
      Location: Accept | undefined;
    }
  }
}

export const legalRoutes: RootRoutes<"Terms" | "Privacy" | "Location"> = {
  Terms: { screen: lazyScreen(() => import("./Terms")) },
  Privacy: { screen: lazyScreen(() => import("./Privacy")) },
  Location: { screen: lazyScreen(() => import("./Location")) },
};
