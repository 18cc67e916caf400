import type { StackNavigationOptions } from "@react-navigation/stack";

import type { RootScreenProps } from "@/core/navigation/rootRoute";
import { useUser } from "@/core/session/useAuth";
import { parseId } from "@/core/wire";
import { useClub } from "@/features/clubs/queries";
import { createStack } from "@/ui/createStack";
import { NewTab } from "@/ui/headers/NewTab";
import { ListNotice } from "@/ui/lists/ListNotice";
import { SlowLoading } from "@/ui/loading/SlowLoading";

import type { GamesStackRoutes } from "./routes";
import { ClubGameHeader } from "./show/ClubGameHeader";
import { GoToLogin } from "./show/GoToLogin";
import { Show } from "./show/Show";

// PLACE: replace `Coming` in your row with a `lazyScreen`. Screens read `useStackId("clubId")` and
// `useStackId("gameId")`; `useClub(clubId).club` is loaded.
const Coming = () => null;

const withGameHeader: StackNavigationOptions = { header: (props) => <ClubGameHeader {...props} /> };

/** A screen with steps draws its own header, whose back button takes one step back. */
const withSteps: StackNavigationOptions = { headerShown: false, gestureEnabled: false };

const Stack = createStack<GamesStackRoutes>({
  analyticsScreenPrefix: "Games",
  screens: {
    Show: { screen: Show, options: withGameHeader },
    Edit: {
      screen: Coming,
      options: withSteps,
    },
    Deploy: {
      screen: Coming,
      options: withSteps,
    },
    Record: {
      screen: Coming,
      options: withSteps,
    },
    EditWaitMember: {
      screen: Coming,
      options: withGameHeader,
    },
    GameMemberCreate: {
      screen: Coming,
      options: withGameHeader,
    },
    RecordSelf: {
      screen: Coming,
    },
  },
});

export default function GamesNavigation({ route, navigation }: RootScreenProps<"GamesNavigation">) {
  const clubId = parseId(route.params?.clubId ?? route.params?.club_idx);
  const gameId = parseId(route.params?.gameId ?? route.params?.game_idx);
  const user = useUser();
  const { club } = useClub(clubId);

  if (!user) return <GoToLogin />;
  if (!clubId || gameId === undefined) {
    return (
      <>
        <NewTab navigation={navigation} />
        <ListNotice kind="failed">존재하지 않는 모임입니다.</ListNotice>
      </>
    );
  }
  if (!club) return <SlowLoading />;
  const ids = { clubId, gameId };
  const params = { ...route.params, ...ids, club_idx: String(clubId), game_idx: String(gameId) };
  return <Stack ids={ids} params={params} />;
}
