import { useEffect, useEffectEvent, useRef } from "react";

import { useAuth } from "./useAuth";

/** Calls back when a guest signs in while the screen is open; a login restored at the start is not one. */
export function useOnSignIn(callback: () => void): void {
  const { state } = useAuth();
  const onSignIn = useEffectEvent(callback);
  const wasGuest = useRef(false);
  useEffect(() => {
    if (state === "member" && wasGuest.current) onSignIn();
    if (state !== "restoring") wasGuest.current = state === "guest";
  }, [state]);
}
