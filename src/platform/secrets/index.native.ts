import * as SecureStore from "expo-secure-store";

import type { Storage } from "../storage/types";

/** The phone's own store for secrets: Keychain and Keystore. */
export const secrets: Storage = {
  get: (key) => SecureStore.getItemAsync(key),
  set: (key, text) => SecureStore.setItemAsync(key, text),
  remove: (key) => SecureStore.deleteItemAsync(key),
};
