import { record, scripted } from "../journey";
import { askable } from "./askable";
import type { PermissionKind, Permissions, PermissionState } from "./types";

/** The browser's file chooser, camera included, needs no permission; only the position does. */
async function check(kind: PermissionKind): Promise<PermissionState> {
  const answer = scripted("permissions")?.[kind];
  if (answer) return answer;
  if (kind !== "location") return "granted";
  if (!("geolocation" in navigator)) return "unavailable";
  const { state } = await navigator.permissions.query({ name: "geolocation" });
  return state === "denied" ? "blocked" : state === "prompt" ? "denied" : "granted";
}

export const permissions: Permissions = {
  check,
  askable: async (kinds) => scripted("askable") ?? askable(kinds, check),
  async ask(kind) {
    record("permissions", "ask", { kind });
    const before = await check(kind);
    if (before !== "denied" || scripted("permissions")?.[kind]) return before;
    // Only a request for the position makes the browser ask.
    await new Promise<void>((resolve) => {
      navigator.geolocation.getCurrentPosition(
        () => resolve(),
        () => resolve(),
      );
    });
    return check(kind);
  },
};
