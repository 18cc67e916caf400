import { Keyboard, Platform } from "react-native";

type Listener = (message: string) => void;

const hosts = new Set<Listener>();

/** Whatever draws the toasts listens here. */
export function onFlash(host: Listener): () => void {
  hosts.add(host);
  return () => hosts.delete(host);
}

/** Shows a text as a toast. Callers may pass an error's message as it comes: what is no text is ignored. */
export function flash(message: unknown): void {
  if (Platform.OS === "ios") Keyboard.dismiss();
  if (typeof message === "string" && message !== "") hosts.forEach((show) => show(message));
}
