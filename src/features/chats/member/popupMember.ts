import type { Id } from "@/core/wire";

/** The member whom the popup shows. Given only the id, the popup fetches the rest. */
export interface PopupMember {
  member_idx: Id;
  nick_name?: string;
  member_name?: string;
  picture?: string | null;
  /** Shown in place of the nickname when present. */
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

export const blockToast = (isBlocked: boolean) =>
  isBlocked ? "1:1채팅을 차단하였습니다." : "1:1채팅 차단을 해제하였습니다.";
