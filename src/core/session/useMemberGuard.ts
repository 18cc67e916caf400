import { useIsFocused } from "@react-navigation/native";
import { useEffect, useEffectEvent, useRef } from "react";

import { goBackOrHome, hasComeBack, push } from "../navigation/navigate";
import type { AuthUser } from "./types";
import { flash } from "../utils/flash";
import { SIGN_IN_FIRST } from "./askToSignIn";
import { useAuth } from "./useAuth";

/**
 * For screens that only members may see. Returns the member: draw nothing personal without one. A guest
 * gets the toast `text` (`null`: none) and the sign-in on top, or whatever `leave` does. Whoever comes
 * back from the sign-in still a guest goes back further. It waits while a login is being restored, and
 * while another screen lies on top.
 */
export function useMemberGuard(
  text: string | null = SIGN_IN_FIRST,
  leave?: () => void,
): AuthUser | undefined {
  const { state, user } = useAuth();
  const mustLeave = useIsFocused() && state === "guest";
  const wasAsked = useRef(false);

  const sendAway = useEffectEvent(() => {
    // A link may also lead here once more.
    if (wasAsked.current && hasComeBack()) {
      // A tab stays, and asks again at the next visit.
      wasAsked.current = false;
      return goBackOrHome();
    }
    if (text) flash(text);
    if (leave) return leave();
    wasAsked.current = true;
    push("AuthNavigation");
  });
  useEffect(() => {
    if (mustLeave) sendAway();
  }, [mustLeave]);
  useEffect(() => {
    if (user) wasAsked.current = false;
  }, [user]);

  return user;
}
