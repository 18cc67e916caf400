export type PermissionKind = "location" | "photo" | "camera";

/**
 * "denied" may be asked (again), "blocked" only changes in the system settings, and "unavailable" is a
 * phone without such a thing.
 */
export type PermissionState = "granted" | "denied" | "blocked" | "unavailable";

export interface Permissions {
  check(kind: PermissionKind): Promise<PermissionState>;
  /** Those of `kinds` that are "denied". */
  askable(kinds: readonly PermissionKind[]): Promise<PermissionKind[]>;
  /** Shows the system's question when it may be asked. */
  ask(kind: PermissionKind): Promise<PermissionState>;
}
