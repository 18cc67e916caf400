import type { ChatMember } from "../records";

const levelOf = ({ level_code }: ChatMember) => Number(level_code ?? 0);

const isListed = (member: ChatMember): boolean =>
  member.level_code === null
    ? member.is_del !== "T" && member.is_active !== "F"
    : levelOf(member) >= 10;

/** Who stands in the drawer: oneself, then the others by level and name. */
export function sortedMembers(members: readonly ChatMember[], me: string): ChatMember[] {
  return members
    .filter(isListed)
    .sort(
      (a, b) =>
        Number(b.member_idx === me) - Number(a.member_idx === me) ||
        levelOf(b) - levelOf(a) ||
        a.nick_name.localeCompare(b.nick_name, "ko"),
    );
}
