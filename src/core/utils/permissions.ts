/*
 * Checks a permission and acts on its state: asks if it is denied, opens the settings if it is
 * blocked, shows a toast if it is unavailable.
 */
import { links } from "@/platform/links";
import { permissions } from "@/platform/permissions";
import type { PermissionKind } from "@/platform/permissions/types";

import { flash } from "./flash";

/** Requests a permission, or offers the settings if it is blocked; the caller doesn't wait. */
export function checkPermission(kind: PermissionKind): void {
  void permissions.check(kind).then((state) => {
    if (state === "denied") void permissions.ask(kind);
    if (state === "unavailable") flash("해당 기능을 사용할수 없습니다");
    if (state === "blocked") void links.openSettings();
  });
}

/**
 * "blocked" comes back without waiting for the settings, so a change made there shows only on
 * another call. An unavailable feature counts as "denied".
 */
export async function awaitPermission(
  kind: PermissionKind,
): Promise<"granted" | "denied" | "blocked"> {
  const state = await permissions.check(kind);
  if (state === "granted") return "granted";
  if (state === "denied") {
    return (await permissions.ask(kind)) === "granted" ? "granted" : "denied";
  }
  if (state === "blocked") {
    flash("설정에서 권한을 허용해주세요.");
    void links.openSettings();
    return "blocked";
  }
  flash("해당 기능을 사용할 수 없습니다.");
  return "denied";
}
