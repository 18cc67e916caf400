/*
 * Checks all kinds at once and keeps the "denied" ones in their given order.
 */
import type { PermissionKind, Permissions } from "./types";

export async function askable(kinds: readonly PermissionKind[], check: Permissions["check"]) {
  const states = await Promise.all(kinds.map((kind) => check(kind)));
  return kinds.filter((_, index) => states[index] === "denied");
}
