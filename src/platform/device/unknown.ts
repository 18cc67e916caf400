/*
 * The blank description that a platform overlays with what it knows.
 */
import type { DeviceInfo } from "./types";

export const unknownDevice: DeviceInfo = {
  apiLevel: 0,
  brand: "",
  buildNumber: "",
  systemVersion: "",
  uniqueId: "",
  version: "",
  model: "",
};
