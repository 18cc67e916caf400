import type { Flag } from "@/core/wire";
import type { PhoneSystem } from "@/platform/phone/types";
import type { Provider } from "@/platform/signin/types";

export interface Device {
  /** The push subscription id. */
  token_id: string | null;
  device_type: PhoneSystem;
}

export interface Credentials {
  email: string;
  passwd: string;
}

export type SignInRequest = Credentials & Device;

export interface SignInAnswer {
  token: string;
}

export interface SocialSignInRequest extends Device {
  /** The account's id at the provider. */
  id: string;
  email?: string;
  sns_type: Provider;
  /** The provider's token, by which the server verifies the account. */
  sns_token: string;
}

export interface SocialSignInAnswer {
  /** Absent when no member owns the account yet. */
  token?: string | null;
}

/** A provider's account that no member owns yet: sign-up starts with it. */
export interface Social {
  id: string;
  /** The name and the e-mail may be empty. */
  name: string;
  email: string;
  sns_type: Provider;
  sns_token: string;
}

/** The one form behind all steps. It goes to the server whole, without the fields that hold nothing. */
export interface SignUpForm extends Device {
  email?: string;
  /** These four come from a social account. */
  name?: string;
  id?: string;
  sns_type?: Social["sns_type"];
  sns_token?: string;
  /** The provider's initial, or "D" for an account with a password. */
  member_type: "A" | "G" | "K" | "N" | "D";

  all?: boolean;
  terms?: boolean;
  privacy?: boolean;
  location?: boolean;
  is_push?: boolean;

  certificationData: IdentityRecord | null;
  certifie_timer: number;
  member_name?: string;
  gender?: "male" | "female";
  /** "YYYYMMDD" */
  birth?: string;
  phone?: string;

  passwd?: string;
  passwd_confirmation?: string;

  /** The code of the member who shared a link to the app. */
  ref?: string;
  /** Path on the image host, or "". */
  picture?: string;
  nick_name?: string;
  is_disabled_person?: Flag;
  /** "P" for a professional. */
  player_type?: "A" | "P";
}

export interface SignUpAnswer extends SignInAnswer {
  /** Stored whole for the home tab when the member takes part in the sign-up event. */
  couponIssued?: { is_qualified?: boolean | number; exist_valid_coupon?: boolean } | null;
}

/**
 * The result of a phone identity certification. Any value may be missing. It is not normalised,
 * because the server gets it back unchanged.
 */
export interface IdentityRecord {
  name?: string | null;
  gender?: "male" | "female" | null;
  /** "YYYY-MM-DD" */
  birthday?: string | null;
  /** Digits only. */
  phone?: string | null;
  /** The certification provider's keys for this person. */
  unique_in_site?: string | null;
  unique_key?: string | null;
  /** The certification's own id. */
  imp_uid?: string | null;
}

export interface IdentityAnswer {
  response?: IdentityRecord | null;
}

/** What the identity is fetched for: the server refuses what the person may not do. */
export type IdentityPurpose = "signup" | "password" | "mypage";

/** Asks for a password key: the account, and who was certified. */
export interface PasswordKeyRequest {
  email: string;
  /** "YYYYMMDD" */
  birth?: string;
  gender?: IdentityRecord["gender"];
  name?: string | null;
  phone?: string | null;
  /** The certification provider's keys: for this service, and for everywhere. */
  di?: string | null;
  ci?: string | null;
}

/** Opaque: the body of the server's answer, sent back unchanged. */
export type PasswordKey = string | number | object;

export interface NewPassword {
  email: string;
  passwordKey: PasswordKey;
  password: string;
}

/** Asks for a mail to this address: with a code, or with a link to a new password. */
export interface MailRequest {
  email: string;
}

export interface EmailCode {
  email: string;
  authNumber: string;
}

export interface NickNameAnswer {
  available: boolean;
  /** Why it is not available; not every server says. */
  message?: string;
}

export interface ReferralRequest {
  type: "ref";
  /** The referral code; may be empty. */
  str: string;
}

export interface ReferralAnswer {
  data: { member_name: string | null };
}

/** The form of the e-mail lookup; texts as they were entered. */
export interface FindEmailForm {
  member_name: string;
  gender: "male" | "female" | "";
  birth_year: string;
  birth_month: string;
  birth_day: string;
  phone: string;
}

export interface FindEmailRequest extends FindEmailForm {
  /** "YYYYMMDD" */
  birth: string;
}

export interface FoundAccount {
  email: string;
  /** "일반" for an account with a password, else the name of its provider. */
  join_type: string;
}

export interface FindEmailAnswer {
  data?: FoundAccount | null;
}

/** The service terms, the privacy policy and the location terms. */
export type LegalText = "use" | "privacy" | "location";

export interface TermsAnswer {
  /** HTML. */
  contents?: string | null;
}
