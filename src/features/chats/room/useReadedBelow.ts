import { useEffect } from "react";

import { setRouteParams } from "@/core/navigation/navigate";
import type { RootScreenProps } from "@/core/navigation/rootRoute";

/**
 * Whichever way the member goes back, by a button, a swipe or the phone's own, the screen below hears
 * that the room has been read.
 */
export function useReadedBelow(
  { navigation, route }: RootScreenProps<"ChatsNavigation">,
  cr_idx: string | undefined,
): void {
  const { club_idx } = route.params;

  useEffect(
    () =>
      navigation.addListener("beforeRemove", ({ data }) => {
        if (data.action.type !== "GO_BACK" && data.action.type !== "POP") return;
        const { routes } = navigation.getState();
        const below = routes[routes.findIndex(({ key }) => key === route.key) - 1];

        const told =
          below?.name === ("ClubsNavigation" satisfies keyof ReactNavigation.RootParamList) &&
          club_idx
            ? { club_idx, readed: true }
            : below?.name === "ChatsIndex" && cr_idx
              ? { readed_cr_idx: cr_idx }
              : undefined;
        if (!below || !told) return;
        // The room is still on its way out.
        setTimeout(() => setRouteParams(below.key, told));
      }),
    [navigation, route.key, club_idx, cr_idx],
  );
}
