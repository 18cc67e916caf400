import type { StackNavigationOptions } from "@react-navigation/stack";

import type { RootRoutes, StackParams } from "@/core/navigation/rootRoute";
import type { Id } from "@/core/wire";
import type { PickedCenter } from "@/features/centers/types";
import type { UnauthCreateParams } from "@/features/clubs/shared/UnauthCreate";
import { lazyScreen } from "@/ui/lazyScreen";

import type { GameMember } from "./types";

/** The stack's screens start with a copy of these. */
interface MeetupParams {
  club_idx: Id;
  game_idx: Id;
}

export type MeetupStackRoutes = {
  Show: MeetupParams & {
    /** The game tab that the board shows. */
    game_seq?: string;
    deployed?: boolean;
    recorded?: boolean;
    updated?: boolean;
  };
  Edit: MeetupParams & { center?: PickedCenter };
  /** With `edit` the saved teams, else a proposal for `teams_count` teams. */
  Deploy: MeetupParams & { game_seq: string; teams_count?: string; edit?: boolean };
  Record: MeetupParams & { game_seq?: string };
  EditAttendee: MeetupParams & { unauth?: GameMember[] };
  UnauthCreate: UnauthCreateParams;
};

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      MeetupNavigation: StackParams<MeetupStackRoutes, MeetupParams>;
      MeetupCreate: { club_idx: Id; center?: PickedCenter };
    }
  }
}

const loggedWithClubs: StackNavigationOptions & { analyticsScreenPrefix: string } = {
  analyticsScreenPrefix: "Club",
};

export const meetupsRoutes: RootRoutes<"MeetupNavigation" | "MeetupCreate"> = {
  MeetupNavigation: { screen: lazyScreen(() => import("./MeetupNavigation")) },
  MeetupCreate: {
    screen: lazyScreen(() => import("./form/MeetupCreate")),
    options: loggedWithClubs,
  },
};
