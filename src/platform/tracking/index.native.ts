/*
 * Asks for tracking permission; the answer is dropped and a failure ignored.
 */
import { requestTrackingPermissionsAsync } from "expo-tracking-transparency";

import type { Tracking } from "./types";

export const tracking: Tracking = {
  async ask() {
    await requestTrackingPermissionsAsync().catch(() => undefined);
  },
};
