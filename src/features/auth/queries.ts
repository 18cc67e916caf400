import { useMutation } from "@tanstack/react-query";
import { Platform } from "react-native";

import { apiClient } from "@/core/api/client";
import { storage } from "@/platform/storage";

import type { SignInAnswer, SignInRequest } from "./records";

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
