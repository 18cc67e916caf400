import { compareKorean } from "@/core/utils/collation";

import type { ChatMember, ChatMessage } from "./types";

const levelOf = ({ level_code }: ChatMember) => Number(level_code ?? 0);

/** Members who left stay in `user_list`, because their messages still need a name. */
export const isInside = (member: ChatMember): boolean =>
  member.level_code === null
    ? member.is_del !== "T" && member.is_active !== "F"
    : levelOf(member) >= 10;

/** The other member of a one-to-one room. */
export const partnerOf = (members: readonly ChatMember[], me: string): ChatMember | undefined =>
  members.find(({ member_idx }) => member_idx !== me);

/** The rows of the drawer: the signed-in member, then the others by level and name. */
export const sortedMembers = (members: readonly ChatMember[], me: string): ChatMember[] =>
  members
    .filter(isInside)
    .sort(
      (a, b) =>
        Number(b.member_idx === me) - Number(a.member_idx === me) ||
        levelOf(b) - levelOf(a) ||
        compareKorean(a.nick_name, b.nick_name),
    );

/** The members after an "out" or "register" message. */
export function membersAfter(members: ChatMember[], message: ChatMessage): ChatMember[] {
  const { notify, mb_idx, member } = message;
  if (notify === "out") {
    return members.map((one) =>
      one.member_idx === mb_idx ? { ...one, is_active: "F", level_code: "5" } : one,
    );
  }
  if (notify !== "register" || !member) return members;
  const others = members.filter(({ member_idx }) => member_idx !== member.member_idx);
  const joined: ChatMember = { ...member, picture: "", is_push: "T", is_active: "T", is_del: "F" };
  return [...others, joined];
}
