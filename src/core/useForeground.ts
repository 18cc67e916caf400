import { useIsFocused } from "@react-navigation/native";
import { useEffect, useEffectEvent } from "react";
import { AppState } from "react-native";

/** Runs each time the app returns to the foreground while this screen has the focus. */
export function useForeground(onReturn: () => void): void {
  const isFocused = useIsFocused();
  const onActive = useEffectEvent(onReturn);

  useEffect(() => {
    if (!isFocused) return;
    const subscription = AppState.addEventListener("change", (state) => {
      if (state === "active") onActive();
    });
    return () => subscription.remove();
  }, [isFocused]);
}
