import type { ChatMember, ChatMessage } from "./types";

/** Who is or was in a room, as rules. */

const levelOf = ({ level_code }: ChatMember) => Number(level_code ?? 0);

/** Whoever has left stays in the list, as what they wrote does. */
export const isInside = (member: ChatMember): boolean =>
  member.level_code === null
    ? member.is_del !== "T" && member.is_active !== "F"
    : levelOf(member) >= 10;

/** Whom a one-to-one room is with. */
export const partnerOf = (members: readonly ChatMember[], me: string): ChatMember | undefined =>
  members.find(({ member_idx }) => member_idx !== me);

/** Who stands in the drawer: oneself, then the others by level and name. */
export const sortedMembers = (members: readonly ChatMember[], me: string): ChatMember[] =>
  members
    .filter(isInside)
    .sort(
      (a, b) =>
        Number(b.member_idx === me) - Number(a.member_idx === me) ||
        levelOf(b) - levelOf(a) ||
        a.nick_name.localeCompare(b.nick_name, "ko"),
    );

/** Who is in the room after a notice. */
export function membersAfter(members: ChatMember[], message: ChatMessage): ChatMember[] {
  const { notify, mb_idx, member } = message;
  if (notify === "out") {
    return members.map((one) =>
      one.member_idx === mb_idx ? { ...one, is_active: "F", level_code: "5" } : one,
    );
  }
  if (notify !== "register" || !member) return members;
  const others = members.filter(({ member_idx }) => member_idx !== member.member_idx);
  const joined: ChatMember = {
    nick_name: "",
    member_name: "",
    picture: "",
    level_code: "10",
    is_push: "T",
    reg_date: "",
    ...member,
    is_active: "T",
    is_del: "F",
  };
  return [...others, joined];
}
