import { useIsFocused } from "@react-navigation/native";
import { useEffect, useEffectEvent } from "react";
import { AppState } from "react-native";

/** Calls back each time the app returns to the foreground, until the returned function is called. */
export function onForeground(callback: () => void): () => void {
  const subscription = AppState.addEventListener("change", (state) => {
    if (state === "active") callback();
  });
  return () => subscription.remove();
}

/** Runs each time the app returns to the foreground while this screen has the focus. */
export function useForeground(onReturn: () => void): void {
  const isFocused = useIsFocused();
  const onActive = useEffectEvent(onReturn);

  useEffect(() => {
    if (!isFocused) return;
    return onForeground(() => onActive());
  }, [isFocused]);
}
