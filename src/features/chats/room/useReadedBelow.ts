import { useEffect } from "react";

import { setRouteParams } from "@/core/navigation/navigate";
import type { RootScreenProps } from "@/core/navigation/rootRoute";

/**
 * Passes the screen below a parameter that says the room has been read, on every way back: the
 * header's button, a swipe or the phone's back button.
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

        const params =
          below?.name === ("ClubsNavigation" satisfies keyof ReactNavigation.RootParamList) &&
          club_idx
            ? { club_idx, readed: true }
            : below?.name === "ChatsIndex" && cr_idx
              ? { readed_cr_idx: cr_idx }
              : undefined;
        if (!below || !params) return;
        // Deferred until the room has left the stack.
        setTimeout(() => setRouteParams(below.key, params));
      }),
    [navigation, route.key, club_idx, cr_idx],
  );
}
