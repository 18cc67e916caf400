/*
 * Declares which parameters the screens of the league stack take and registers the stack under the
 * app's root routes. The same types are merged into React Navigation's global list, which lets
 * calls that name this stack be checked by the compiler.
 */
import type { RootRoutes, StackParams } from "@/core/navigation/rootRoute";
import type { Id } from "@/core/wire";
import type { PaymentData } from "@/platform/checkout/types";
import { lazyScreen } from "@/ui/lazyScreen";

import type { PaymentParams, PushApplyParams } from "./types";

export type LeagueStackRoutes = {
  Show: { leagueId?: Id; postId?: Id } | undefined;
  Management: { leagueId: Id; title?: string };
  HandiSetting: { leagueId: Id; groupId: Id };
  Join: { leagueId: Id; title?: string; groupId?: Id };
  /** The app's own buttons name the competition `competitionId`, a link `leagueId`. */
  Regist: {
    competitionId?: Id;
    leagueId?: Id;
    preRegistStartAt?: string | null;
    preRegistEndAt?: string | null;
    register?: unknown;
  };
  RegistDetail: { leagueId?: Id; title?: string };
  Payment: PaymentParams;
  PaymentDetail: { paymentData: PaymentData; leagueId: number; groupId?: number; final?: boolean };
  Terms: { competitionId?: Id };
  PushApplyForm: PushApplyParams;
  PushTerms: PushApplyParams;
};

/**
 * Merges with the library's own interface. `declare global` is allowed here because the imports
 * make this file a module.
 */
declare global {
  namespace ReactNavigation {
    interface RootParamList {
      LeagueNavigation: StackParams<LeagueStackRoutes, { leagueId?: Id }>;
    }
  }
}

/**
 * The import sits inside a function, so loading this module does not load the stack's screens with
 * it.
 */
export const leaguesRoutes: RootRoutes<"LeagueNavigation"> = {
  LeagueNavigation: { screen: lazyScreen(() => import("./LeagueNavigation")) },
};
