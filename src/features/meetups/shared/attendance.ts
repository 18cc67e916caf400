import { compareTexts } from "@/core/utils/collation";
import type { AttendanceChoice } from "@/features/clubs/types";

import type { GameMember } from "../types";

export const idOf = (member: Pick<GameMember, "clubmb_idx">) => String(member.clubmb_idx);

/** Those who gave this answer, the earliest first. */
export const answeredWith = (members: GameMember[], choice: AttendanceChoice) =>
  members
    .filter((member) => member.choice === choice)
    .sort((a, b) => compareTexts(a.reg_date ?? "", b.reg_date ?? ""));

export const includesViewer = (members: GameMember[]) =>
  members.some((member) => member.is_me === "T");

/** Lays a changed row over the member's old one; somebody new goes to the end. */
export function withMember(members: GameMember[], changed: GameMember): GameMember[] {
  if (!members.some((member) => idOf(member) === idOf(changed))) return [...members, changed];
  return members.map((member) =>
    idOf(member) === idOf(changed)
      ? { ...member, ...changed, member_name: member.member_name }
      : member,
  );
}

const nameOf = (member: GameMember) => member.member_name || member.club_nick_name;
const choiceRank = { T: 0, W: 1, F: 2 };

/** The ids in the order in which the editor opens: attendees first, then by name. */
export const editorOrder = (members: GameMember[]): string[] =>
  [...members]
    .sort(
      (a, b) =>
        choiceRank[a.choice ?? "W"] - choiceRank[b.choice ?? "W"] ||
        compareTexts(nameOf(a), nameOf(b)),
    )
    .map(idOf);

/** Members in an order that was fixed earlier; those who came since follow it. */
export function inOrder(members: GameMember[], order: string[]): GameMember[] {
  const places = new Map(order.map((id, place) => [id, place]));
  const placeOf = (member: GameMember) => places.get(idOf(member)) ?? order.length;
  return [...members].sort((a, b) => placeOf(a) - placeOf(b));
}
