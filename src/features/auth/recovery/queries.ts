import { apiClient, apiClientV2, failureOf, messageOf, wasAnswered } from "@/core/api/client";
import { useMutation } from "@/core/mutation";
import { flash } from "@/core/utils/flash";
import { twoDigits } from "@/core/utils/format";

import { birthOf, fetchIdentity, signIn, unlessRefused } from "../queries";
import type {
  FindEmailAnswer,
  FindEmailForm,
  FindEmailRequest,
  IdentityRecord,
  MailRequest,
  NewPassword,
  PasswordKey,
  PasswordKeyRequest,
} from "../types";

const FAILED = "오류가 발생했습니다.";
const errorMessage = (error: unknown) => messageOf(error) ?? FAILED;

/** Fails when no member has the e-mail; the form shows that under its field. */
export function useCheckAccount() {
  return useMutation({
    mutationFn: (email: string) => apiClientV2.get(`/users/exist/${encodeURIComponent(email)}`),
    errorMessage: false,
  });
}

export function usePasswordIdentity() {
  return useMutation({
    mutationFn: (impUid: string) => fetchIdentity(impUid, "password"),
    onSuccess: (record) => record ?? flash("인증 정보가 없습니다."),
    errorMessage,
  });
}

/** The certified person is not the owner of the account. */
export const isNoMatch = (error: unknown) => failureOf(error).code === "NO_MATCH";

/** Gives the key with which the certified owner of an account sets a new password. */
export function useRequestPasswordKey() {
  return useMutation({
    async mutationFn(record: IdentityRecord & { email: string }) {
      const { email, gender, name, phone, unique_in_site: di, unique_key: ci } = record;
      const body = { email, birth: birthOf(record), gender, name, phone, di, ci };
      const path = "auth/passwordkey";
      return (await apiClientV2.post<PasswordKey | undefined, PasswordKeyRequest>(path, body)).data;
    },
    errorMessage: (error) => (isNoMatch(error) ? undefined : messageOf(error)),
  });
}

export function useSendResetMail() {
  return useMutation({
    mutationFn: (email: string) =>
      apiClientV2.post<unknown, MailRequest>("auth/reset/password", { email }),
    errorMessage,
  });
}

export function useChangePassword() {
  return useMutation<unknown, NewPassword>({
    // Nothing needs to be read before: a password that signs in afterwards holds.
    look: async (body) => () => unlessRefused(signIn({ email: body.email, passwd: body.password })),
    mutationFn: (body) => apiClientV2.post<unknown, NewPassword>("auth/newpassword", body),
    onSuccess: () => flash("비밀번호가 변경되었습니다."),
    errorMessage,
    once: true,
  });
}

/** Gives the account, or nothing when the server knows none. Fails only when no answer came. */
export function useFindEmail() {
  return useMutation({
    async mutationFn(form: FindEmailForm) {
      const birth = `${form.birth_year}${twoDigits(form.birth_month)}${twoDigits(form.birth_day)}`;
      const answer = await apiClient
        .post<FindEmailAnswer | undefined, FindEmailRequest>("member/auth/emailfind", {
          ...form,
          birth,
        })
        .catch((error: unknown) => {
          if (!wasAnswered(error)) throw error;
        });
      return answer?.data ?? undefined;
    },
    errorMessage: FAILED,
  });
}
