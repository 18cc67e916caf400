import { apiClient, apiClientV2, messageOf } from "@/core/api/client";
import { storage } from "@/platform/storage";

import type { SignUpForm } from "./form";

export interface SignUpAnswer {
  /** The login token of the new member. */
  token: string;
  /** Kept whole for the home tab when the member takes part in the sign-up event. */
  couponIssued?: { is_qualified?: boolean; exist_valid_coupon?: boolean };
}

/** Apple accounts are made in one step, without a certification. */
export async function signUp(form: SignUpForm): Promise<SignUpAnswer> {
  const path = form.sns_type === "apple" ? "member/auth/sns/signup" : "member/auth/signup";
  const token_id = await storage.get("token-id");
  return apiClient.post<SignUpAnswer>(path, { ...form, token_id });
}

export const requestCode = (email: string) => apiClientV2.post("auth/email/request", { email });

export const verifyCode = (email: string, authNumber: string) =>
  apiClientV2.post("auth/email/verify", { email, authNumber });

/** True, or why a nickname can't be had. */
export async function checkNickName(nickname = ""): Promise<true | string> {
  try {
    const { data } = await apiClientV2.get<{ available: boolean; message?: string }>(
      "users/nickname/available",
      { params: { nickname } },
    );
    return data.available || (data.message ?? "");
  } catch (error) {
    return messageOf(error) ?? "";
  }
}

/** Lets the server know of a referral; sign-up goes on whatever it says. */
export function lookUpReferral(code = ""): void {
  apiClient.post("member/available", { type: "ref", str: code }).catch(() => undefined);
}
