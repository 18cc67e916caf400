import { now } from "../clock.ts";
import { forbid } from "../refusal.ts";
import { one, run, update } from "../store.ts";

export interface Member {
  id: number;
  email: string;
  nick_name: string;
  name: string;
  picture: string;
  /** Unknown, as is the birthday, until the member was certified. */
  gender: "male" | "female" | "";
  /** "YYYYMMDD" */
  birth: string;
  phone: string;
  is_identified: number;
  is_barred: number;
  is_reporter: number;
  is_tester: number;
  is_disabled: number;
  is_pro: number;
  ref_code: string;
  is_push: number;
  is_chat: number;
  is_chat_preview: number;
  is_chat_invite: number;
  is_followable: number;
  sido: string | null;
  gugun: string | null;
  dong: string | null;
  joined_at: string;
}

const operator = process.env.OPERATOR_EMAIL || "operator@tovrin.app";

/** Rights of the operator go by the account's e-mail alone; the phone's badge asks for the same. */
export const isOperator = (member?: Pick<Member, "email">) => member?.email === operator;

export const memberByEmail = (email: string) =>
  one<Member & { password_hash: string | null }>`
    select * from members where lower(email) = lower(${email}) and deleted_at is null`;

/**
 * Removes an account and what tells who it was. The row stays for the posts and records, with the
 * nickname and the sex that they are shown by.
 */
export function eraseMember({ id, is_barred }: Member): void {
  run`delete from social_accounts where member_id = ${id}`;
  run`delete from password_keys where member_id = ${id}`;
  run`delete from identities where member_id = ${id} or looked_up_by = ${id}`;
  update("members", id, {
    // By these a barred person is known when they sign up again.
    ...(is_barred ? {} : { name: "탈퇴회원", birth: "" }),
    email: "",
    password_hash: null,
    phone: "",
    picture: "",
    sido: null,
    gugun: null,
    dong: null,
    deleted_at: now(),
  });
}

/** Competitions, missions and draws take only members whose identity is certified. */
export function requireCertified(member: Member): void {
  if (!member.is_identified) forbid("본인인증 후 참여할 수 있습니다.");
}
