/*
 * Guards the way into a meetup and sets up the stack of its screens. The member guard and the two
 * ids from the route are checked first; the stack is rendered only when all three hold, and
 * receives the parsed ids beside the raw params. Otherwise a bare header remains, with a notice
 * for members.
 */
import type { StackScreenProps } from "@react-navigation/stack";

import type { RootScreenProps } from "@/core/navigation/rootRoute";
import { useMemberGuard } from "@/core/session/useMemberGuard";
import { parseId } from "@/core/wire";
import { createStack } from "@/ui/createStack";
import { NewTab } from "@/ui/headers/NewTab";
import { lazyScreen } from "@/ui/lazyScreen";
import { ListNotice } from "@/ui/lists/ListNotice";

import type { MeetupStackRoutes } from "./routes";
import { Show } from "./show/Show";

/**
 * Ties each lazy screen to the params of its own route, so a name that is not in
 * `MeetupStackRoutes` fails to compile.
 */
type Props<Name extends keyof MeetupStackRoutes> = StackScreenProps<MeetupStackRoutes, Name>;

const Stack = createStack<MeetupStackRoutes>({
  analyticsScreenPrefix: "Meetup",
  screens: {
    Show: { screen: Show, options: { headerShown: false } },
    Edit: { screen: lazyScreen<Props<"Edit">>(() => import("./form/Edit")) },
    Deploy: { screen: lazyScreen<Props<"Deploy">>(() => import("./deploy/Deploy")) },
    Record: { screen: lazyScreen<Props<"Record">>(() => import("./record/Record")) },
    EditAttendee: {
      screen: lazyScreen<Props<"EditAttendee">>(() => import("./shared/EditAttendee")),
    },
    UnauthCreate: {
      screen: lazyScreen<Props<"UnauthCreate">>(
        () => import("@/features/clubs/shared/UnauthCreate"),
      ),
    },
  },
});

export default function MeetupNavigation({
  route,
  navigation,
}: RootScreenProps<"MeetupNavigation">) {
  const user = useMemberGuard();
  // Params may be missing here, and a falsy result for either id leads to the notice below instead
  // of the stack.
  const clubId = parseId(route.params?.club_idx);
  const gameId = parseId(route.params?.game_idx);

  if (user && clubId && gameId) return <Stack ids={{ clubId, gameId }} params={route.params} />;
  // The notice waits for a user, so a visitor without one is not told that the meetup does not
  // exist.
  return (
    <>
      <NewTab navigation={navigation} />
      {user && <ListNotice kind="failed">존재하지 않는 모임입니다.</ListNotice>}
    </>
  );
}
