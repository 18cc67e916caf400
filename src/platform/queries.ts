import { type ApiBody, apiClient } from "@/core/api/client";

/** A Firebase custom token for the member who is signed in. */
export async function fetchChatToken(): Promise<string> {
  const { data } = await apiClient.post<ApiBody<{ token: string }>>("chat/token");
  return data.token;
}
