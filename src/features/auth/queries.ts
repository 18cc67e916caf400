import { useMutation } from "@tanstack/react-query";
import { Platform } from "react-native";

import { apiClient, apiClientV2 } from "@/core/api/client";
import { storage } from "@/platform/storage";

import type { IdentityPurpose, IdentityRecord, SignInAnswer, SignInRequest } from "./records";

/** The servers know two kinds of phones; a browser passes for one of them. */
export const deviceType = Platform.OS === "ios" ? "ios" : "android";

/** Completes with the login token. */
export function useSignIn() {
  return useMutation({
    mutationFn: async (form: Pick<SignInRequest, "email" | "passwd">) => {
      const body: SignInRequest = {
        ...form,
        token_id: await storage.get("token-id"),
        device_type: deviceType,
      };
      return (await apiClient.post<SignInAnswer>("member/auth/signin", body)).token;
    },
  });
}

/** Who was certified under an id that `CertificationModal` handed over. */
export async function fetchIdentity(impUid: string, purpose: IdentityPurpose) {
  const path = `/users/identity/${encodeURIComponent(impUid)}/${purpose}`;
  return (await apiClientV2.get<{ response?: IdentityRecord }>(path)).data.response;
}
