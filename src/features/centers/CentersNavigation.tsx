/*
 * Builds the navigator of a centre from two fixed screens and the board screens handed in. The
 * component it returns takes the centre's id from the route, or shows a notice if none can be
 * read.
 */
import type { RootRoute, RootScreenProps } from "@/core/navigation/rootRoute";
import { parseId } from "@/core/wire";
import { createStack } from "@/ui/createStack";
import { NewTab } from "@/ui/headers/NewTab";
import { lazyScreen } from "@/ui/lazyScreen";
import { ListNotice } from "@/ui/lists/ListNotice";

import type { CenterBoardScreens } from "./routes";
import { Show } from "./show/Show";

/** The stack of one centre: its page, its edit form and the screens of its board. */
export function createCentersNavigation(boardScreens: CenterBoardScreens) {
  // Board screens are spread last, so one named Show or Edit would replace the entry above it.
  const screens: Record<string, RootRoute> = {
    Show: { screen: Show },
    Edit: { screen: lazyScreen(() => import("./edit/CenterEdit")) },
    ...boardScreens,
  };
  // Created outside the component: a stack made during a render would be a new component type each
  // time and remount its screens.
  const Stack = createStack({ analyticsScreenPrefix: "Center", screens });

  return function CentersNavigation({ navigation, route }: RootScreenProps<"CentersNavigation">) {
    const centerId = parseId(route.params?.center_idx);
    if (centerId) return <Stack ids={{ centerId }} />;
    return (
      <>
        <NewTab navigation={navigation} />
        <ListNotice kind="empty">볼링장을 찾을 수 없습니다.</ListNotice>
      </>
    );
  };
}
