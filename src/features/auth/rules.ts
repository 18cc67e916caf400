import { emailPattern } from "@/core/utils/email";

/** The field of a form in which an e-mail address is typed. */
export const emailField = {
  name: "email",
  rules: {
    required: "이메일을 입력해주세요.",
    pattern: emailPattern,
  },
  label: "이메일을 입력하세요.",
  keyboardType: "email-address",
  autoCompleteType: "email",
} as const;

/** For a new password; the sign-in only requires one. */
export const passwordRules = {
  required: "비밀번호를 입력해주세요.",
  pattern: {
    value: /^(?=.*\d)(?=.*[a-z]).{8,20}$/i,
    message: "영문+숫자 8자 이상 입력해주세요.",
  },
};
