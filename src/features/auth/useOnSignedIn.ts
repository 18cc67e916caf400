import { useIsFocused } from "@react-navigation/native";
import { useEffect, useEffectEvent } from "react";

import { useUser } from "@/core/session/useAuth";

/**
 * Calls `close` once a member is signed in and the screen is in front. The screens of the sign-in
 * stack thus close one after the other, and none goes back in place of another.
 */
export function useOnSignedIn(close: () => void): void {
  const isFocused = useIsFocused();
  const isMember = Boolean(useUser());
  const onSignedIn = useEffectEvent(close);
  useEffect(() => {
    if (isMember && isFocused) onSignedIn();
  }, [isMember, isFocused]);
}
