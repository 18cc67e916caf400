import { Keyboard, Platform } from "react-native";

type Listener = (message: string) => void;

let listener: Listener | undefined;

/** The toast host at the root of the app listens here. */
export function onFlash(next: Listener): () => void {
  listener = next;
  return () => {
    if (listener === next) listener = undefined;
  };
}

/** Shows a text as a toast. Callers may pass an error's message as it comes: what is no text is ignored. */
export function flash(message: unknown): void {
  if (Platform.OS === "ios") Keyboard.dismiss();
  if (typeof message === "string" && message !== "") listener?.(message);
}
