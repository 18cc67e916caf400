import { useLayoutEffect, useRef } from "react";

import { closeRoutes, openRoutes } from "../navigation/navigate";

/** The tabs stay: they follow the member by themselves. */
const keysOfOpenScreens = () =>
  openRoutes().flatMap(({ name, key }) => (name === "Main" ? [] : [key]));

/**
 * A login that expires leaves its screens open, with what was typed and what their parameters hold.
 * The same member finds them again; they close when somebody else signs in. What a guest has opened
 * in between stays.
 */
export function useFormerMemberScreens(memberId: string | undefined): void {
  const last = useRef<{ memberId: string; leftOpen?: string[] }>(undefined);

  // Before the sign-in goes back to the screen beneath it.
  useLayoutEffect(() => {
    const former = last.current;
    if (!memberId) {
      if (former) last.current = { ...former, leftOpen: keysOfOpenScreens() };
      return;
    }
    if (former?.leftOpen && former.memberId !== memberId) closeRoutes(former.leftOpen);
    last.current = { memberId };
  }, [memberId]);
}
