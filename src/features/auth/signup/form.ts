import { deviceType } from "../queries";
import type { IdentityRecord, Social } from "../types";

/** The one form behind all steps. It goes to the server whole, without the fields that hold nothing. */
export interface SignUpForm {
  email?: string;
  /** Of the account at an outside company, as its proof `sns_token`. */
  name?: string;
  id?: string;
  sns_type?: Social["sns_type"];
  sns_token?: string;
  /** The first letter of the company; "D" has a password here. */
  member_type: "A" | "G" | "K" | "N" | "D";
  device_type: typeof deviceType;
  token_id: string | null;

  all?: boolean;
  terms?: boolean;
  privacy?: boolean;
  location?: boolean;
  is_push?: boolean;

  certificationData: IdentityRecord | null;
  certifie_timer: number;
  member_name?: string;
  gender?: IdentityRecord["gender"];
  /** "YYYYMMDD" */
  birth?: string;
  phone?: string;

  passwd?: string;
  passwd_confirmation?: string;

  /** The code of the member who shared a link to the app. */
  ref?: string;
  /** Path on the image host, or "". */
  picture: string;
  nick_name?: string;
  is_disabled_person: "T" | "F";
  /** "P" for a professional. */
  player_type: "A" | "P";
}

const memberTypes = { apple: "A", google: "G", kakao: "K", naver: "N" } as const;

export function emptyForm(social?: Social): SignUpForm {
  return {
    ...social,
    member_type: social ? (memberTypes[social.sns_type] ?? "D") : "D",
    device_type: deviceType,
    token_id: null,
    certificationData: null,
    certifie_timer: 180,
    picture: "",
    is_disabled_person: "F",
    player_type: "A",
  };
}

/** What a certification says of the new member. */
export const certified = (record: IdentityRecord) => ({
  certificationData: record,
  member_name: record.name,
  gender: record.gender,
  birth: record.birthday.replaceAll("-", ""),
  phone: record.phone,
});
