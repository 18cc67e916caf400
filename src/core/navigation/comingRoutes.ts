import type { Id } from "@/core/wire";

type Nothing = undefined;
type Nested<Params = object> = (Params & { screen?: string; params?: object }) | undefined;

/**
 * Root routes that screens open although the feature behind them is still to come. A feature that
 * registers its routes declares them in its own `routes.tsx` and takes them out of here.
 */
export interface ComingRoutes {
  MeetupNavigation: Nested<{ club_idx?: Id; game_idx?: Id }>;

  LeagueNavigation: Nested<{ leagueId?: Id }>;

  PaymentNavigator: Nested;
  OrderNavigator: Nested;
  VoucherNavigator: Nested;
}
