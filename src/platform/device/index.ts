import { appVersion } from "@/core/config";

import type { DeviceInfo } from "./types";
import { unknownDevice } from "./unknown";

/** A browser tells only what it is. */
export async function readDeviceInfo(): Promise<DeviceInfo> {
  return { ...unknownDevice, brand: "browser", model: navigator.userAgent, version: appVersion };
}
