import { BackHandler } from "react-native";

/** Hears the phone's back button; `true` says that the press was taken. */
export function onBack(listener: () => boolean): () => void {
  const subscription = BackHandler.addEventListener("hardwareBackPress", listener);
  return () => subscription.remove();
}
