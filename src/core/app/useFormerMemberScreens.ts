import { useLayoutEffect, useRef } from "react";

import { closeRoutes, openRoutes } from "../navigation/navigate";
import { waitingScreens } from "../session/waitingScreens";
import { endWaiting } from "./expiredLogin";

/** The tabs stay: they follow the member by themselves. */
const keysOfOpenScreens = () =>
  openRoutes().flatMap(({ name, key }) => (name === "Main" ? [] : [key]));

/**
 * The screens that a member leaves open close when somebody else signs in. What a guest has opened in
 * between stays.
 */
export function useFormerMemberScreens(memberId: string | undefined): void {
  const last = useRef<{ memberId: string; leftOpen?: string[] }>(undefined);

  // Before the sign-in goes back to the screen beneath it.
  useLayoutEffect(() => {
    const former = last.current;
    if (!memberId) {
      if (former && !waitingScreens.get()) {
        last.current = { ...former, leftOpen: keysOfOpenScreens() };
      }
      return;
    }
    if (former?.leftOpen && former.memberId !== memberId) closeRoutes(former.leftOpen);
    endWaiting(memberId);
    last.current = { memberId };
  }, [memberId]);
}
