import { apiClient, apiClientV2 } from "@/core/api/client";

export function markPushRead(pm_idx: unknown, token_id: string) {
  return apiClient.post("my/push/status", { pm_idx, token_id, is_del: "F", is_read: "T" });
}

export function registerPushToken(tokenId: string) {
  return apiClientV2.put("users/notification", { tokenId });
}
