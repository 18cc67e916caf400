/*
 * Sends the two reports of the push component: a tapped notification as read but not deleted, and
 * the phone's subscription id.
 */
import { apiClient, apiClientV2 } from "@/core/api/client";

import type { PushStatus, PushToken } from "./types";

export function markPushRead(pm_idx: string, token_id: string) {
  const status: PushStatus = { pm_idx, token_id, is_del: "F", is_read: "T" };
  return apiClient.post<unknown, PushStatus>("my/push/status", status);
}

export function registerPushToken(tokenId: string) {
  return apiClientV2.put<unknown, PushToken>("users/notification", { tokenId });
}
