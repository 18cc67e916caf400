import { apiClient, apiClientV2, wasAnswered } from "@/core/api/client";
import { useMutation } from "@/core/mutation";
import { login } from "@/core/session/login";
import { phoneSystem } from "@/platform/phone";
import { storage } from "@/platform/storage";

import type {
  Credentials,
  Device,
  IdentityAnswer,
  IdentityPurpose,
  IdentityRecord,
  SignInAnswer,
  SignInRequest,
  Social,
  SocialSignInAnswer,
  SocialSignInRequest,
} from "./types";

export const readDevice = async (): Promise<Device> => ({
  token_id: await storage.get("token-id"),
  device_type: phoneSystem,
});

/** Gives the login token. */
export async function signIn(credentials: Credentials): Promise<string> {
  const body: SignInRequest = { ...credentials, ...(await readDevice()) };
  return (await apiClient.post<SignInAnswer, SignInRequest>("member/auth/signin", body)).token;
}

/** For a `look`: a refused sign-in says that the account or its password is not there yet. */
export const unlessRefused = <Token>(signingIn: Promise<Token>): Promise<Token | undefined> =>
  signingIn.catch((error: unknown) => {
    if (wasAnswered(error)) return undefined;
    throw error;
  });

/** Gives the login token, or nothing when no member owns the account yet. */
export async function socialSignIn({ id, email, sns_type, sns_token }: Omit<Social, "name">) {
  const account = { id, email: email || undefined, sns_type, sns_token };
  const body: SocialSignInRequest = { ...account, ...(await readDevice()) };
  const path = "member/auth/sns/signin";
  const answer = await apiClient.post<SocialSignInAnswer | undefined, SocialSignInRequest>(
    path,
    body,
  );
  return answer?.token;
}

/** The form shows a refusal under its password field. */
export const useSignIn = () => useMutation({ mutationFn: signIn, errorMessage: false });

export const useSocialSignIn = () => useMutation({ mutationFn: socialSignIn });

/** Loads the member of a login token. An existing member needs no referral code. */
export function useLogin() {
  return useMutation({
    mutationFn(token: string) {
      void storage.remove("ref_code");
      return login(token);
    },
  });
}

/** Who was certified under the id that `CertificationModal` handed over; nothing if the answer doesn't say. */
export async function fetchIdentity(impUid: string, purpose: IdentityPurpose) {
  const path = `/users/identity/${encodeURIComponent(impUid)}/${purpose}`;
  const { data } = await apiClientV2.get<IdentityAnswer | undefined>(path);
  return data?.response ?? undefined;
}

/** The birthday as requests carry it: "YYYYMMDD". */
export const birthOf = (record: IdentityRecord) => record.birthday?.replaceAll("-", "");
