/*
 * Works out the next member list without changing the one passed in: "out" keeps the member but
 * marks them inactive, "register" puts the new record last, and other messages return the same
 * array.
 */
import type { ChatMember, ChatMessage } from "../records";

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
  // The order counts: `member` overrides the defaults, but not the two flags after it.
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
