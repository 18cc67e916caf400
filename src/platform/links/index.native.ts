/*
 * Passes links between the system and the app, by React Native's `Linking`.
 */
import { Linking, Platform } from "react-native";

import { config } from "@/core/config";

import type { Links } from "./types";

/**
 * Turns a rejected `openURL` into false, so callers get an answer and need no catch; `openStore`
 * relies on this too.
 */
async function open(url: string): Promise<boolean> {
  try {
    await Linking.openURL(url);
    return true;
  } catch {
    return false;
  }
}

export const links: Links = {
  initial: () => Linking.getInitialURL(),
  subscribe(listener) {
    const subscription = Linking.addEventListener("url", ({ url }) => listener(url));
    return () => subscription.remove();
  },
  open,
  openSettings: () => Linking.openSettings(),
  openStore: () => open(Platform.OS === "ios" ? config.stores.ios : config.stores.android),
};
