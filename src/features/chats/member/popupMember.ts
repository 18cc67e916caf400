/** Whom the popup is about. Who hands over only the id leaves it to the popup to learn the rest. */
export interface PopupMember {
  member_idx: string | number;
  nick_name?: string;
  member_name?: string;
  picture?: string | null;
  /** Stands in place of the nickname inside the club. */
  club_nick_name?: string | null;
  /** Whether the user blocks this member. The first one wins where both are known. */
  is_chat_blocked?: string | null;
  is_blocked?: string | null;
}

export const shownName = (member: PopupMember) => member.club_nick_name || member.nick_name || "";

export const bothNames = (member: PopupMember) =>
  member.member_name ? `${shownName(member)}(${member.member_name})` : shownName(member);

export const isBlockedAtFirst = (member: PopupMember) =>
  (member.is_chat_blocked || member.is_blocked) === "T";
