/*
 * Lists the screen rows for signing in, registering and the legal texts. Most come from one helper
 * that opens a path under AuthNavigation as a guest and spreads extra fields last, so a row can
 * add params or stacks, or replace a default.
 */
import type { Screen } from "../support/screen.ts";

const forGuests = (path: string, shows: string, more?: Partial<Screen>): Screen => ({
  path: `AuthNavigation/${path}`,
  as: "guest",
  shows,
  guest: "same",
  ...more,
});

/**
 * The code and social rows expect this address on screen, so it must match their texts.
 */
const email = "new@tovrin.app";
/**
 * Reaches the form through the Register stack, not as params of the screen.
 */
const social = { id: "1", name: "김새롬", email, sns_type: "kakao", sns_token: "token" };

export const screens: Screen[] = [
  forGuests("Login", "이메일찾기"),
  forGuests("PasswordReset", "이메일을 입력하세요."),
  forGuests("FindEmail", "휴대폰번호(-제외)"),
  forGuests("Register/AcceptForm", "전체 약관 동의"),
  forGuests("Register/Email", "인증번호 보내기"),
  forGuests("Register/VerificationCode", "new@tovrin.app(으)로", { params: { email } }),
  forGuests("Register/AccountForm", "비밀번호 재입력", { params: { email } }),
  forGuests("Register/SnsInfoForm", "new@tovrin.app", { stacks: { Register: { social } } }),
  forGuests("Register/UserForm", "생년월일"),
  forGuests("Register/ProfileForm", "핸디 설정하기"),
  forGuests("Register/HandiForm", "회원 가입하기"),
  {
    path: "TovrinLogin",
    params: { authToken: "tovrinshop,login,token" },
    shows: "토브린 아이디로 인증을 진행합니다.",
    guest: "signIn",
  },
  { path: "Terms", shows: "제2조 (회원가입)", guest: "same" },
  { path: "Privacy", shows: "제1조 (수집하는 개인정보)", guest: "same" },
  { path: "Location", shows: "제2조 (약관의 효력과 변경)", guest: "same" },
];
