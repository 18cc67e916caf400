import type { Flag, Id } from "@/core/wire";

/** The signed-in member. Compare a flag with "T": any other value, or none, means no. */
export interface AuthUser {
  /** Digits; the resource-style API wants them as a number. */
  member_idx: string;
  email: string;
  nick_name: string;
  member_name: string;
  /** Path on the image host, or "". */
  picture: string;
  /** "male", else female. Like `birth` and `phone`, it may be "" until the member is certified. */
  gender: string;
  /** "YYYYMMDD" */
  birth: string;
  /** With hyphens. */
  phone: string;
  is_identified?: Flag | null;
  is_block: Flag;
  is_push: Flag;
  /** Whether an active reporter. */
  is_active?: Flag | null;
  is_tester?: Flag | null;
  is_disabled_person?: Flag | null;
  /** "P" for a professional. */
  player_type?: "A" | "P" | null;
  is_chat?: Flag;
  is_chat_preview?: Flag;
  is_chat_invite?: Flag;
  ref_code: string;
  reg_date: string;
}

type MayBeEmpty = "picture" | "gender" | "birth" | "phone";

/** The member as "member/modify/info" gives it; `toAuthUser` normalises it. */
export type AuthUserAnswer = Omit<AuthUser, "member_idx" | MayBeEmpty> & {
  member_idx: Id;
} & Partial<Record<MayBeEmpty, string | null>>;
