/*
 * Reduces the answers of Expo's permission modules to three states. `check` and `ask` share
 * `stateOf` and differ only in the function they pick from `services`.
 */
import type { PermissionResponse } from "expo";
import * as ImagePicker from "expo-image-picker";
import * as Location from "expo-location";

import { askable } from "./askable";
import type { PermissionKind, Permissions, PermissionState } from "./types";

type Question = () => Promise<PermissionResponse>;

/**
 * "photo" is excluded by type, so `stateOf` must return for it before the lookup.
 */
const services: Record<Exclude<PermissionKind, "photo">, Record<"check" | "ask", Question>> = {
  location: {
    check: () => Location.getForegroundPermissionsAsync(),
    ask: () => Location.requestForegroundPermissionsAsync(),
  },
  camera: {
    check: () => ImagePicker.getCameraPermissionsAsync(),
    ask: () => ImagePicker.requestCameraPermissionsAsync(),
  },
};

/** The system's own photo chooser needs no permission: it hands over only what the user picks. */
async function stateOf(kind: PermissionKind, step: "check" | "ask"): Promise<PermissionState> {
  if (kind === "photo") return "granted";
  const { granted, canAskAgain } = await services[kind][step]();
  if (granted) return "granted";
  // Not granted but still askable is "denied"; once the system refuses to ask again it is
  // "blocked", and `askable` leaves it out.
  return canAskAgain ? "denied" : "blocked";
}

export const permissions: Permissions = {
  check: (kind) => stateOf(kind, "check"),
  // Passes `check`, not `ask`, so finding out what can be asked shows no dialog.
  askable: (kinds) => askable(kinds, permissions.check),
  ask: (kind) => stateOf(kind, "ask"),
};
