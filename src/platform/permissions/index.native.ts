import type { PermissionResponse } from "expo";
import * as ImagePicker from "expo-image-picker";
import * as Location from "expo-location";

import type { PermissionKind, Permissions, PermissionState } from "./types";

type Answer = PermissionResponse & { accessPrivileges?: "all" | "limited" | "none" };

const services: Record<PermissionKind, Record<"check" | "ask", () => Promise<Answer>>> = {
  location: {
    check: () => Location.getForegroundPermissionsAsync(),
    ask: () => Location.requestForegroundPermissionsAsync(),
  },
  photo: {
    check: () => ImagePicker.getMediaLibraryPermissionsAsync(),
    ask: () => ImagePicker.requestMediaLibraryPermissionsAsync(),
  },
  camera: {
    check: () => ImagePicker.getCameraPermissionsAsync(),
    ask: () => ImagePicker.requestCameraPermissionsAsync(),
  },
};

function stateOf({ granted, canAskAgain, accessPrivileges }: Answer): PermissionState {
  if (granted) return accessPrivileges === "limited" ? "limited" : "granted";
  return canAskAgain ? "denied" : "blocked";
}

export const permissions: Permissions = {
  check: async (kind) => stateOf(await services[kind].check()),
  ask: async (kind) => stateOf(await services[kind].ask()),
};
