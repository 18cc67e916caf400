/*
 * Turns raw chat records into the shapes the rest of the chat code expects: ids become text and
 * missing fields get defaults. The room list builds on the room and member forms, and messages
 * also settle the two spellings of a joining member.
 */
import type {
  ChatMember,
  ChatMessage,
  ChatRoom,
  ListedRoom,
  RawChatMember,
  RawChatMessage,
  RawChatRoom,
  RawListedRoom,
} from "./types";

/**
 * A missing level stays null and must not become "0": `isInside` judges null by the flags, but
 * counts a level below 10 as having left.
 */
export const normalizeMember = (raw: RawChatMember): ChatMember => ({
  ...raw,
  member_idx: String(raw.member_idx),
  nick_name: raw.nick_name ?? "",
  club_nick_name: raw.club_nick_name ?? "",
  member_name: raw.member_name ?? "",
  picture: raw.picture ?? "",
  level_code: raw.level_code?.toString() ?? null,
  is_del: raw.is_del ?? "F",
  is_active: raw.is_active ?? "T",
  is_push: raw.is_push ?? "F",
});

export const normalizeRoom = ({ room_id, cr_idx, type, club_info }: RawChatRoom): ChatRoom => ({
  room_id,
  cr_idx: String(cr_idx),
  type,
  club_info: (club_info ?? []).map(({ club_idx, club_name, symbol }) => ({
    club_idx: String(club_idx),
    club_name,
    symbol: symbol ?? "",
  })),
});

export const normalizeListedRoom = (raw: RawListedRoom): ListedRoom => ({
  ...normalizeRoom(raw),
  member_idx: String(raw.member_idx),
  is_push: raw.is_push ?? "T",
  is_active: raw.is_active ?? "T",
  user_list: (raw.user_list ?? []).map(normalizeMember),
});

/**
 * `member` is set even when undefined, as the spread would otherwise leave the raw form in place.
 */
export const normalizeMessage = (raw: RawChatMessage): ChatMessage => ({
  ...raw,
  msg: raw.msg ?? "",
  mb_idx: String(raw.mb_idx),
  member: joinedMember(raw),
});

/** Reads both forms of a "register" message's member. One without a name can't be listed. */
function joinedMember({ member, mb_idx }: RawChatMessage): ChatMessage["member"] {
  if (!member) return undefined;
  const nick_name = member.nick_name ?? member.nickName ?? "";
  const club_nick_name = member.club_nick_name ?? member.clubNickName ?? "";
  if (!nick_name && !club_nick_name) return undefined;
  // The id comes from `member_idx`, then `userId`, then the message's sender: `{ userId: 7 }`
  // gives "7".
  return {
    member_idx: String(member.member_idx ?? member.userId ?? mb_idx),
    nick_name,
    club_nick_name,
    member_name: member.member_name ?? member.memberName ?? "",
    // A join request has no level; associate is the lowest that a club gives.
    level_code: String(member.level_code ?? 10),
  };
}
