/*
 * Turns the `club_idx` of a route into the stack of one club. The parameter is parsed to a number
 * first, then the club's record is loaded under that number, and the screens are built only when
 * the record is there. Until then a header stands above a loading or failure notice, and a
 * parameter that yields no id leads to the main screen.
 */
import { useEffect } from "react";

import { failureOf } from "@/core/api/client";
import { replace } from "@/core/navigation/navigate";
import type { RootRoute, RootScreenProps } from "@/core/navigation/rootRoute";
import { useOnSignIn } from "@/core/session/useOnSignIn";
import { flash } from "@/core/utils/flash";
import { parseId } from "@/core/wire";
import { createStack } from "@/ui/createStack";
import { NewTab } from "@/ui/headers/NewTab";
import { lazyScreen } from "@/ui/lazyScreen";
import { FailedNotice } from "@/ui/lists/FailedNotice";
import { SlowLoading } from "@/ui/loading/SlowLoading";

import { invalidateClub, useClub } from "./queries";
import { Show } from "./show/Show";

const screens: Record<string, RootRoute> = {
  Show: { screen: Show, options: { headerShown: false } },

  HonorsIndex: {
    screen: lazyScreen(() => import("@/features/rankings/shared/HonorsIndex")),
    options: { title: "명예의전당" },
  },

  AdminNavigation: { screen: lazyScreen(() => import("./admin/AdminNavigation")) },

  BoardsCreate: { screen: lazyScreen(() => import("./boards/Create")) },
  BoardsNavigation: { screen: lazyScreen(() => import("./boards/ClubsBoardsNavigation")) },

  UnauthCreate: { screen: lazyScreen(() => import("./shared/UnauthCreate")) },
};

const Stack = createStack({ analyticsScreenPrefix: "Club", screens });

type Props = RootScreenProps<"ClubsNavigation">;

/** The stack of one club. Its screens are drawn once the club's record is there. */
export default function ClubsNavigation(props: Props) {
  // Only the leading digits count: "12abc" gives 12, while a missing parameter becomes the text
  // "undefined", which has none. The key below builds the stack anew for another club, so no
  // screen state crosses over.
  const clubId = parseId(/^\d+/.exec(String(props.route.params?.club_idx))?.[0]);
  return clubId ? <ClubStack key={clubId} clubId={clubId} {...props} /> : <NoSuchClub />;
}

function ClubStack({ clubId, navigation, route }: Props & { clubId: number }) {
  const { club, isError, error, refetch } = useClub(clubId);
  // What a guest was shown says nothing of the member's standing in the club.
  useOnSignIn(() => void invalidateClub(clubId));

  // A club that has been closed must not live on in the cache.
  const isGone = isError && failureOf(error).statusCode === 404;
  // A failure other than a 404 leaves the stack in place as long as `club` is there, so a failed
  // refetch does not close open screens.
  if (club && !isGone) return <Stack ids={{ clubId }} params={route.params} />;
  return (
    <>
      <NewTab navigation={navigation} />
      {isError ? <FailedNotice error={error} onRetry={() => void refetch()} /> : <SlowLoading />}
    </>
  );
}

function NoSuchClub() {
  // Navigation is a side effect and has to wait until after the render.
  useEffect(() => {
    flash("클럽을 찾을 수 없습니다.");
    replace("Main");
  }, []);
  return null;
}
