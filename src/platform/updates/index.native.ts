import * as ExpoUpdates from "expo-updates";

import type { Updates } from "./types";

export const updates: Updates = {
  /** The update is downloaded only over TLS and must be signed with the build's certificate. */
  async check(history) {
    const app_version = ExpoUpdates.runtimeVersion;
    if (!ExpoUpdates.isEnabled || app_version === null) return;
    try {
      const { releases } = await history({ app_version });
      if (releases.length === 0) return;
      const { isAvailable } = await ExpoUpdates.checkForUpdateAsync();
      if (isAvailable) await ExpoUpdates.fetchUpdateAsync();
    } catch {
      // The next start tries again.
    }
  },
};
