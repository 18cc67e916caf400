/*
 * Registers the root screens for games and types the params that they and the nested games stack
 * accept. Each screen is given as an import function, so its module is not pulled in by importing
 * the routes. The params are also merged into React Navigation's global list, which lets
 * navigation calls be checked against them.
 */
import type { RootRoutes, StackParams } from "@/core/navigation/rootRoute";
import type { Id } from "@/core/wire";
import type { PickedCenter } from "@/features/centers/types";
import type { UnauthCreateParams } from "@/features/clubs/shared/UnauthCreate";
import type { GameMember, GameParams } from "@/features/meetups/types";
import { lazyScreen } from "@/ui/lazyScreen";

import type { GameIds } from "./types";

/** The ids come as texts, as numbers, or both; the numbers hold. The screens start with a copy. */
interface StackOwnParams extends Partial<GameParams>, Partial<GameIds> {
  /** "ClubsNavigation": the header's back button leads to the club's home. */
  back?: string;
}

/**
 * Show can be opened with either shape of ids or with none, as its own params are all optional.
 * From Edit to EditAttendee the ids are required, in one shape or the other.
 */
export type GamesStackRoutes = {
  Show: StackOwnParams & { updated?: boolean; deployed?: boolean; recorded?: boolean };
  Edit: GameParams & { center?: PickedCenter };
  Deploy: GameParams;
  Record: GameParams;
  EditWaitMember: GameIds;
  GameMemberCreate: GameIds;
  RecordSelf: GameIds;
  EditAttendee: GameParams & { unauth?: GameMember[] };
  UnauthCreate: UnauthCreateParams;
};

/**
 * Merges with React Navigation's own RootParamList. A route added to gamesRoutes needs its params
 * here too, or navigating to it does not type-check.
 */
declare global {
  namespace ReactNavigation {
    interface RootParamList {
      GamesCreate: { club_idx: Id; center?: PickedCenter };
      GamesNavigation: StackParams<GamesStackRoutes, StackOwnParams>;
      GamesLpsCreate: { record_idx: Id };
      GamesLpsEdit: { record_idx: Id };
    }
  }
}

/**
 * Creating and editing share one lazy component; both routes pass a record_idx.
 */
const GamesLpsForm = lazyScreen(() => import("./lps/GamesLpsForm"));

export const gamesRoutes: RootRoutes<
  "GamesLpsCreate" | "GamesLpsEdit" | "GamesCreate" | "GamesNavigation"
> = {
  GamesCreate: {
    screen: lazyScreen(() => import("./form/GamesCreate")),
    options: { gestureEnabled: false },
  },
  GamesLpsCreate: { screen: GamesLpsForm },
  GamesLpsEdit: { screen: GamesLpsForm },
  GamesNavigation: { screen: lazyScreen(() => import("./GamesNavigation")) },
};
