export interface SignInRequest {
  email: string;
  passwd: string;
  /** The push subscription of this phone. */
  token_id: string | null;
  device_type: "ios" | "android";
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
  sns_type: "apple" | "google" | "naver" | "kakao";
  /** What proves the sign-in there to the server; it goes into the sign-up request. */
  sns_token: string;
}
