/*
 * Shows the nested screens of one club game once there is enough to show them with. The route's
 * parameters are reduced to two ids; the signed-in user, the ids and the club are then checked in
 * that order. Past those checks the stack gets the ids, along with the route's parameters under
 * both spellings. Apart from the main game screen, the screens are loaded lazily.
 */
import type { StackNavigationOptions, StackScreenProps } from "@react-navigation/stack";

import type { RootScreenProps } from "@/core/navigation/rootRoute";
import { useUser } from "@/core/session/useAuth";
import { parseId } from "@/core/wire";
import { useClub } from "@/features/clubs/queries";
import { createStack } from "@/ui/createStack";
import { NewTab } from "@/ui/headers/NewTab";
import { lazyScreen } from "@/ui/lazyScreen";
import { FailedNotice } from "@/ui/lists/FailedNotice";
import { ListNotice } from "@/ui/lists/ListNotice";
import { SlowLoading } from "@/ui/loading/SlowLoading";

import type { GamesStackRoutes } from "./routes";
import { ClubGameHeader } from "./show/ClubGameHeader";
import { GoToLogin } from "./show/GoToLogin";
import { Show } from "./show/Show";

type Props<Name extends keyof GamesStackRoutes> = StackScreenProps<GamesStackRoutes, Name>;

const withGameHeader: StackNavigationOptions = { header: (props) => <ClubGameHeader {...props} /> };

/** Back takes one step, and a swipe would leave them all. */
const withSteps: StackNavigationOptions = { gestureEnabled: false };

const Stack = createStack<GamesStackRoutes>({
  analyticsScreenPrefix: "Games",
  screens: {
    Show: { screen: Show, options: withGameHeader },
    Edit: {
      screen: lazyScreen(() => import("./form/Edit")),
      options: withSteps,
    },
    Deploy: {
      screen: lazyScreen(() => import("./lanes/DeployScreen")),
      options: withSteps,
    },
    Record: {
      screen: lazyScreen(() => import("./record/Record")),
      options: withSteps,
    },
    EditWaitMember: {
      screen: lazyScreen(() => import("./waiting/EditWaitMember")),
      options: withGameHeader,
    },
    GameMemberCreate: {
      screen: lazyScreen(() => import("./waiting/GameMemberCreate")),
      options: withGameHeader,
    },
    RecordSelf: { screen: lazyScreen(() => import("./own/RecordSelf")) },
    EditAttendee: {
      screen: lazyScreen<Props<"EditAttendee">>(
        () => import("@/features/meetups/shared/EditAttendee"),
      ),
    },
    UnauthCreate: {
      screen: lazyScreen<Props<"UnauthCreate">>(
        () => import("@/features/clubs/shared/UnauthCreate"),
      ),
    },
  },
});

/**
 * Both hooks run before the first early return, because React needs the same hooks in the same
 * order on each render. So useClub is also called while clubId is undefined.
 */
export default function GamesNavigation({ route, navigation }: RootScreenProps<"GamesNavigation">) {
  const clubId = parseId(route.params?.clubId ?? route.params?.club_idx);
  const gameId = parseId(route.params?.gameId ?? route.params?.game_idx);
  const user = useUser();
  const { club, isError, error, refetch } = useClub(clubId);

  if (!user) return <GoToLogin />;
  // A club id of 0 is refused like a missing one, whereas a game id of 0 passes, as only undefined
  // counts as missing there.
  if (!clubId || gameId === undefined) {
    return (
      <>
        <NewTab navigation={navigation} />
        <ListNotice kind="failed">존재하지 않는 모임입니다.</ListNotice>
      </>
    );
  }
  // The club is looked at before isError, so a club that is already loaded keeps the screens up
  // even when a later refetch fails.
  if (!club) {
    return (
      <>
        <NewTab navigation={navigation} />
        {isError ? <FailedNotice error={error} onRetry={() => void refetch()} /> : <SlowLoading />}
      </>
    );
  }
  const ids = { clubId, gameId };
  // The parsed ids come after the spread, so they win over whatever the route carried under the
  // same names.
  const params = { ...route.params, ...ids, club_idx: String(clubId), game_idx: String(gameId) };
  return <Stack ids={ids} params={params} />;
}
