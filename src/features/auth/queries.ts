import { type ApiBody, apiClient, apiClientV2 } from "@/core/api/client";
import { phoneSystem } from "@/platform/phone";
import type { Provider, SocialAccount } from "@/platform/signin/types";
import { storage } from "@/platform/storage";

import type {
  AccountOwner,
  FoundAccount,
  IdentityPurpose,
  IdentityRecord,
  SignInAnswer,
  SignInRequest,
  SocialSignInRequest,
} from "./types";

/** What the servers call the kind of phone. */
export const deviceType = phoneSystem;

/** Completes with the login token. */
export async function signIn(form: Pick<SignInRequest, "email" | "passwd">) {
  const body: SignInRequest = {
    ...form,
    token_id: await storage.get("token-id"),
    device_type: deviceType,
  };
  return (await apiClient.post<SignInAnswer>("member/auth/signin", body)).token;
}

/** Completes with the login token; with none when no member owns the account yet. */
export async function signInSocially({ token, ...account }: SocialAccount, sns_type: Provider) {
  const body: SocialSignInRequest = {
    id: account.id,
    email: account.email,
    sns_type,
    sns_token: token,
    token_id: await storage.get("token-id"),
    device_type: deviceType,
  };
  return (await apiClient.post<Partial<SignInAnswer>>("member/auth/sns/signin", body)).token;
}

/** Who was certified under an id that `CertificationModal` handed over. */
export async function fetchIdentity(impUid: string, purpose: IdentityPurpose) {
  const path = `/users/identity/${encodeURIComponent(impUid)}/${purpose}`;
  return (await apiClientV2.get<{ response?: IdentityRecord }>(path)).data.response;
}

/** Fails when no member has this e-mail. */
export const findAccount = (email: string) =>
  apiClientV2.get(`/users/exist/${encodeURIComponent(email)}`);

/** Completes with the key that lets the certified owner of an account set a new password. */
export async function requestPasswordKey(record: IdentityRecord & { email: string }) {
  const { email, birthday, gender, name, phone, unique_in_site: di, unique_key: ci } = record;
  const birth = birthday.replaceAll("-", "");
  const body = { email, birth, gender, name, phone, di, ci };
  return (await apiClientV2.post<string>("auth/passwordkey", body)).data;
}

export const sendResetMail = (email: string) => apiClientV2.post("auth/reset/password", { email });

export const changePassword = (body: { email: string; passwordKey: string; password: string }) =>
  apiClientV2.post("auth/newpassword", body);

/** Completes with the account of the member whom these facts describe. */
export const findEmail = (owner: AccountOwner) =>
  apiClient.post<Partial<ApiBody<FoundAccount>>>("member/auth/emailfind", {
    ...owner,
    birth: `${owner.birth_year}${owner.birth_month.padStart(2, "0")}${owner.birth_day.padStart(2, "0")}`,
  });
