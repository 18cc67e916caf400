import type { AuthUser } from "../../src/core/session/types.ts";
import { toFlag } from "../serializers.ts";
import type { Member } from "./members.ts";

/** The signed-in member. */
export const authUser = (member: Member): AuthUser => ({
  member_idx: String(member.id),
  email: member.email,
  nick_name: member.nick_name,
  member_name: member.name,
  picture: member.picture,
  gender: member.gender,
  birth: member.birth,
  phone: member.phone,
  is_identified: toFlag(member.is_identified),
  is_block: toFlag(member.is_barred),
  is_active: toFlag(member.is_reporter),
  is_tester: toFlag(member.is_tester),
  is_disabled_person: toFlag(member.is_disabled),
  player_type: member.is_pro ? "P" : "A",
  is_push: toFlag(member.is_push),
  is_chat: toFlag(member.is_chat),
  is_chat_preview: toFlag(member.is_chat_preview),
  is_chat_invite: toFlag(member.is_chat_invite),
  ref_code: member.ref_code,
  reg_date: member.joined_at,
});
