import type { RootRoutes } from "@/core/navigation/rootRoute";
import type { Neighbourhood } from "@/core/store/types";
import { classes } from "@/core/styles";
import type { PickedCenter } from "@/features/centers/types";
import { NewTab } from "@/ui/headers/NewTab";
import { lazyScreen } from "@/ui/lazyScreen";

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      /** The parameters are what the residence search and the centre picker hand back. */
      UserLocationEdit: { residence?: Neighbourhood; center?: PickedCenter } | undefined;
      SearchKakaoPost: undefined;
    }
  }
}

export const mypageRoutes: RootRoutes<"UserLocationEdit" | "SearchKakaoPost"> = {
  UserLocationEdit: {
    screen: lazyScreen(() => import("./locations/UserLocationEdit")),
    options: {
      header: ({ navigation }) => <NewTab navigation={navigation} style={classes("bg-slate50")} />,
    },
  },
  SearchKakaoPost: { screen: lazyScreen(() => import("./locations/SearchKakaoPost")) },
};
