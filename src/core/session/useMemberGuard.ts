import { useIsFocused } from "@react-navigation/native";
import { useEffect, useEffectEvent } from "react";

import { replace } from "../navigation/navigate";
import type { AuthUser } from "./types";
import { flash } from "../utils/flash";
import { SIGN_IN_FIRST } from "./askToSignIn";
import { useAuth } from "./useAuth";

/**
 * For screens that only members may see. Returns the member: draw nothing personal without one. A guest
 * gets the toast `text` (`null`: none) and the sign-in in place of the screen, or whatever `leave` does.
 * It waits while a login is being restored, and while another screen lies on top.
 */
export function useMemberGuard(
  text: string | null = SIGN_IN_FIRST,
  leave?: () => void,
): AuthUser | undefined {
  const { state, user } = useAuth();
  const mustLeave = useIsFocused() && state === "guest";

  const sendAway = useEffectEvent(() => {
    if (text) flash(text);
    if (leave) leave();
    else replace("AuthNavigation");
  });
  useEffect(() => {
    if (mustLeave) sendAway();
  }, [mustLeave]);

  return user;
}
