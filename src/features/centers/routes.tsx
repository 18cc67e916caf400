import type { RootRoutes, StackParams } from "@/core/navigation/rootRoute";
import type { Id } from "@/core/wire";
import { lazyScreen } from "@/ui/lazyScreen";

import type { CenterTo } from "./shared/centerTo";
import type { CenterSummary } from "./types";

/** The screens of a centre's board. They belong to the posts, which hand them to the centre stack. */
export type CenterBoardRoutes = {
  PostsShow: { board_idx: Id; post_idx: Id; center_idx: Id; updated?: boolean };
  PostsEdit: { board_type: "center"; board_idx: Id; post_idx: Id; center: { center_idx: Id } };
  Posts: { centerId: Id; centerName?: string; centerManagers: { userId: Id }[]; boardId: Id };
  PostsSearch: { boardId: Id };
};

export type CenterBoardScreens = Partial<RootRoutes<keyof CenterBoardRoutes>>;

/** Its screens read the centre's id with `useStackId("centerId")`. */
export type CenterRoutes = CenterBoardRoutes & {
  Show: undefined;
  Edit: undefined;
};

export type CenterSearchRoutes = {
  Search: { centerTo?: CenterTo } | undefined;
  Create: { centerTo?: CenterTo } | undefined;
};

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      CentersNavigation: StackParams<CenterRoutes, { center_idx: Id }>;
      /** Open it with `openCenterPicker`. */
      CentersSearchNavigation: StackParams<CenterSearchRoutes, { centerTo?: CenterTo }> | undefined;
      /** `center_idx` opens the member's application for that centre; the other two are handed back. */
      CentersAppliesIndex:
        { center_idx?: Id; center?: CenterSummary; accept?: boolean } | undefined;
      ScoreInterlockTerms: undefined;
    }
  }
}

export const centersRoutes = (
  boardScreens: CenterBoardScreens,
): RootRoutes<
  "CentersNavigation" | "CentersSearchNavigation" | "CentersAppliesIndex" | "ScoreInterlockTerms"
> => ({
  CentersNavigation: {
    screen: lazyScreen(async () => {
      const { createCentersNavigation } = await import("./CentersNavigation");
      return { default: createCentersNavigation(boardScreens) };
    }),
  },
  CentersSearchNavigation: { screen: lazyScreen(() => import("./picker/CentersSearchNavigation")) },
  CentersAppliesIndex: { screen: lazyScreen(() => import("./apply/CentersAppliesIndex")) },
  ScoreInterlockTerms: { screen: lazyScreen(() => import("./apply/ScoreInterlockTerms")) },
});
