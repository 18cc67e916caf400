import { Platform } from "react-native";

import type { PhoneSystem } from "./types";

export const phoneSystem: PhoneSystem = Platform.OS === "ios" ? "ios" : "android";
