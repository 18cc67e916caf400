/*
 * Declares the screens of the meetup stack with the parameters each takes, and the two root routes
 * that lead to meetups. The parameter types are also merged into React Navigation's global list,
 * so that navigation calls outside the stack are checked against them.
 */
import type { StackNavigationOptions } from "@react-navigation/stack";

import type { RootRoutes, StackParams } from "@/core/navigation/rootRoute";
import type { Id } from "@/core/wire";
import type { PickedCenter } from "@/features/centers/types";
import type { UnauthCreateParams } from "@/features/clubs/shared/UnauthCreate";
import { lazyScreen } from "@/ui/lazyScreen";

import type { GameMember, GameParams } from "./types";

export type MeetupStackRoutes = {
  Show: GameParams & {
    /** The game tab that the board shows. */
    game_seq?: string;
    deployed?: boolean;
    /**
     * Set by the Record screen after a plain save, but not when it leaves for the game setup.
     */
    recorded?: boolean;
    updated?: boolean;
  };
  Edit: GameParams & { center?: PickedCenter };
  /** With `edit` the saved teams, else a proposal for `teams_count` teams. */
  Deploy: GameParams & { game_seq: string; teams_count?: string; edit?: boolean };
  /**
   * Without `game_seq` the sheet opens at game 1.
   */
  Record: GameParams & { game_seq?: string };
  EditAttendee: GameParams & { unauth?: GameMember[] };
  UnauthCreate: UnauthCreateParams;
};

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      MeetupNavigation: StackParams<MeetupStackRoutes, GameParams>;
      MeetupCreate: { club_idx: Id; center?: PickedCenter };
    }
  }
}

/**
 * The intersection adds a key of the app's own to the library's option type.
 */
const loggedWithClubs: StackNavigationOptions & { analyticsScreenPrefix: string } = {
  analyticsScreenPrefix: "Club",
};

/**
 * The imports sit inside functions, so a screen's module is not loaded along with this table.
 */
export const meetupsRoutes: RootRoutes<"MeetupNavigation" | "MeetupCreate"> = {
  MeetupNavigation: { screen: lazyScreen(() => import("./MeetupNavigation")) },
  MeetupCreate: {
    screen: lazyScreen(() => import("./form/MeetupCreate")),
    options: loggedWithClubs,
  },
};
