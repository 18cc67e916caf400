/*
 * Collects what the phone tells about itself, with "" or 0 for whatever Expo gives as null.
 */
import * as Application from "expo-application";
import * as Device from "expo-device";
import { Platform } from "react-native";

import { appVersion } from "@/core/config";

import { buildNumber } from "../phone";
import type { DeviceInfo } from "./types";

export async function readDeviceInfo(): Promise<DeviceInfo> {
  // iOS answers through a promise and may have no id yet, hence the fallback below; Android's id
  // is read at once.
  const uniqueId =
    Platform.OS === "ios" ? await Application.getIosIdForVendorAsync() : Application.getAndroidId();
  return {
    apiLevel: Device.platformApiLevel ?? 0,
    brand: Device.brand ?? "",
    buildNumber,
    systemVersion: Device.osVersion ?? "",
    uniqueId: uniqueId ?? "",
    version: appVersion,
    model: Device.modelName ?? "",
  };
}
