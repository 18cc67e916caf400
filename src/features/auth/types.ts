import type { PhoneSystem } from "@/platform/phone/types";
import type { Provider } from "@/platform/signin/types";

interface Phone {
  /** Its push subscription. */
  token_id: string | null;
  device_type: PhoneSystem;
}

export interface SignInRequest extends Phone {
  email: string;
  passwd: string;
}

export interface SocialSignInRequest extends Phone {
  /** The account's id at the company. */
  id: string;
  email?: string;
  sns_type: Provider;
  /** The company's own token: it has to prove the account. */
  sns_token: string;
}

export interface SignInAnswer {
  /** The login token. */
  token: string;
}

/** What a phone identity certification certified. It goes back to the server whole. */
export interface IdentityRecord {
  name: string;
  gender: "male" | "female";
  /** "YYYY-MM-DD" */
  birthday: string;
  /** Digits only. */
  phone: string;
  /** Keys of the certification company for this person. */
  unique_in_site: string;
  unique_key: string;
}

/** What the certified identity is for: the server refuses what the person may not do. */
export type IdentityPurpose = "signup" | "password" | "mypage";

/** An account of an outside company that no member owns yet: sign-up starts with it. */
export interface Social {
  /** The account's id there. */
  id: string;
  /** Both may be empty. */
  name: string;
  email: string;
  sns_type: Provider;
  /** What proves the sign-in there to the server; it goes into the sign-up request. */
  sns_token: string;
}

/** What a member still knows who has forgotten the e-mail; texts as they were entered. */
export interface AccountOwner {
  member_name: string;
  gender: "male" | "female" | "";
  birth_year: string;
  birth_month: string;
  birth_day: string;
  phone: string;
}

export interface FoundAccount {
  email: string;
  /** "일반" for an account with a password, else the company through which it signs in. */
  join_type: string;
}
