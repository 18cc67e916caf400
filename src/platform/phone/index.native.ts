/*
 * Settles the phone's system and build number once, when the module loads.
 */
import { nativeBuildVersion } from "expo-application";
import { Platform } from "react-native";

import type { PhoneSystem } from "./types";

export const phoneSystem: PhoneSystem = Platform.OS === "ios" ? "ios" : "android";

export const buildNumber: string = nativeBuildVersion ?? "";
