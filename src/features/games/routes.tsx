import type { RootRoutes, StackParams } from "@/core/navigation/rootRoute";
import type { CenterSummary } from "@/features/centers/types";
import { lazyScreen } from "@/ui/lazyScreen";

import type { GameIds, GameParams } from "./types";

/** The ids come as texts, as numbers, or both; the numbers hold. The screens start with a copy. */
interface StackOwnParams extends Partial<GameParams>, Partial<GameIds> {
  /** "ClubsNavigation": the header's back button leads to the club's home. */
  back?: string;
}

export type GamesStackRoutes = {
  Show: StackOwnParams & { updated?: boolean; deployed?: boolean; recorded?: boolean };
  Edit: GameParams & { center?: CenterSummary };
  Deploy: GameParams;
  Record: GameParams;
  EditWaitMember: GameIds;
  GameMemberCreate: GameIds;
  RecordSelf: GameIds;
};

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      GamesNavigation: StackParams<GamesStackRoutes, StackOwnParams>;
    }
  }
}

export const gamesRoutes: RootRoutes<"GamesNavigation"> = {
  GamesNavigation: { screen: lazyScreen(() => import("./GamesNavigation")) },
};
