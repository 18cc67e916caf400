import type { Flag } from "@/core/wire";
import { phoneSystem } from "@/platform/phone";

import { birthOf } from "../queries";
import type { Device, IdentityRecord, Social } from "../types";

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

const memberTypes = { apple: "A", google: "G", kakao: "K", naver: "N" } as const;

export function defaultValuesOf(social?: Social): SignUpForm {
  return {
    ...social,
    member_type: social ? (memberTypes[social.sns_type] ?? "D") : "D",
    device_type: phoneSystem,
    token_id: null,
    certificationData: null,
    certifie_timer: 180,
    picture: "",
    is_disabled_person: "F",
    player_type: "A",
  };
}

/** The fields that are filled in from a certification. */
export const certifiedFields = (record: IdentityRecord) => ({
  member_name: record.name ?? undefined,
  gender: record.gender ?? undefined,
  birth: birthOf(record),
  phone: record.phone ?? undefined,
});

/** The fields that going back removes from the form, by step. */
export const fieldsOfStep: Partial<Record<string, (keyof SignUpForm)[]>> = {
  UserForm: ["member_name", "gender", "birth", "phone", "ref"],
  ProfileForm: ["picture", "nick_name"],
  HandiForm: ["is_disabled_person", "player_type"],
};
