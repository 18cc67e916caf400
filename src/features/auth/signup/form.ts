/*
 * Supplies the sign-up form's starting values, the values that a certification fills in, and the
 * fields that each step gives up on going back.
 */
import { phoneSystem } from "@/platform/phone";

import { birthOf } from "../queries";
import type { IdentityRecord, SignUpForm, Social } from "../types";

const memberTypes = { apple: "A", google: "G", kakao: "K", naver: "N" } as const;

/**
 * The social account is spread first, so the fixed fields below win over it. A "kakao" account
 * gives member_type "K"; no account, or a provider without an entry in the table, gives "D".
 */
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
