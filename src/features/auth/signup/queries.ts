import { apiClient, apiClientV2, failureOf, messageOf, wasAnswered } from "@/core/api/client";
import { useMutation } from "@/core/mutation";
import { login } from "@/core/session/login";
import { flash } from "@/core/utils/flash";
import { storage } from "@/platform/storage";

import { fetchIdentity, readDevice, signIn, socialSignIn, unlessRefused } from "../queries";
import type {
  EmailCode,
  MailRequest,
  NickNameAnswer,
  ReferralAnswer,
  ReferralRequest,
  SignUpAnswer,
  SignUpForm,
} from "../types";

/** The step shows every refusal in a dialog; only a missing answer is a toast. */
export function useSignUpIdentity() {
  return useMutation({
    mutationFn: (impUid: string) => fetchIdentity(impUid, "signup"),
    onSuccess: (record) => record ?? flash("인증 정보가 없습니다."),
    errorMessage: (error) => (wasAnswered(error) ? undefined : messageOf(error)),
  });
}

export function useRequestCode(successMessage: string) {
  return useMutation({
    mutationFn: (email: string) =>
      apiClientV2.post<unknown, MailRequest>("auth/email/request", { email }),
    onSuccess: () => flash(successMessage),
  });
}

export const EMAIL_TAKEN = "이미 가입된 이메일이 존재합니다.";

export function isEmailTaken(error: unknown): boolean {
  const { code, message } = failureOf(error);
  return code === 409 && message === EMAIL_TAKEN;
}

/** The step shows in a dialog that the e-mail is taken. */
export function useVerifyCode() {
  return useMutation<unknown, EmailCode>({
    mutationFn: (body) => apiClientV2.post<unknown, EmailCode>("auth/email/verify", body),
    already(_, error) {
      if (isEmailTaken(error)) throw error;
    },
    errorMessage: (error) => (isEmailTaken(error) ? undefined : messageOf(error)),
    once: true,
  });
}

/** A validation rule: true, or why the nickname is not available. */
export async function checkNickName(nickname = ""): Promise<true | string> {
  try {
    const options = { params: { nickname } };
    const { data } = await apiClientV2.get<NickNameAnswer>("users/nickname/available", options);
    return data.available ? true : (data.message ?? "");
  } catch (error) {
    return messageOf(error) ?? "";
  }
}

/** Sign-up goes on whatever the answer is. */
export function lookUpReferral(code = ""): void {
  const body: ReferralRequest = { type: "ref", str: code };
  apiClient.post<ReferralAnswer, ReferralRequest>("member/available", body).catch(() => undefined);
}

/** The login token, if the account of the form exists. */
async function signInAs({ email = "", passwd = "", id, sns_type, sns_token }: SignUpForm) {
  const isSocial = id && sns_type && sns_token;
  const signingIn = isSocial
    ? socialSignIn({ id, email, sns_type, sns_token })
    : signIn({ email, passwd });
  return (await unlessRefused(signingIn)) ?? undefined;
}

/** Creates the member and starts its login. Apple accounts need no certification. */
export function useSignUp() {
  return useMutation<string, SignUpForm>({
    // Nothing needs to be read before: whoever can sign in afterwards has become a member.
    look: async (form) => () => signInAs(form),
    async mutationFn(form, token) {
      if (token) return token;
      const path = form.sns_type === "apple" ? "member/auth/sns/signup" : "member/auth/signup";
      const body = { ...form, ...(await readDevice()) };
      const answer = await apiClient.post<SignUpAnswer, SignUpForm>(path, body);
      if (answer.couponIssued?.is_qualified) {
        await storage.set("coupon_evt_user", JSON.stringify(answer.couponIssued));
      }
      return answer.token;
    },
    onSuccess(token) {
      // The last is left behind by older versions of the app.
      for (const key of ["ref", "ref_code", "appleAuthResponse"]) void storage.remove(key);
      login(token).catch(() => flash("가입한 계정으로 로그인해주세요."));
    },
    once: true,
  });
}
