import type { AuthUser } from "../../src/core/session/types.ts";
import { letter } from "../serializers.ts";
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
  is_identified: letter(member.is_identified),
  is_block: letter(member.is_barred),
  is_active: letter(member.is_reporter),
  is_tester: letter(member.is_tester),
  is_disabled_person: letter(member.is_disabled),
  player_type: member.is_pro ? "P" : "A",
  is_push: letter(member.is_push),
  is_chat: letter(member.is_chat),
  is_chat_preview: letter(member.is_chat_preview),
  is_chat_invite: letter(member.is_chat_invite),
  ref_code: member.ref_code,
  reg_date: member.joined_at,
});
