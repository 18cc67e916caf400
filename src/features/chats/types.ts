import type { Flag, Id } from "../../core/wire.ts";

/*
 * The `Raw…` types say what servers and other phones may send. The queries turn them into the types
 * without the prefix, in which every id is a text.
 */

/** "P": one-to-one. "C": a club's room. */
export type ChatRoomType = "P" | "C";

/** "T": in the room. "F": has left. "W": was invited and has not replied yet. */
export type MembershipState = "T" | "F" | "W";

export interface ChatRoom {
  /** The name of the room's message collection in the document store. */
  room_id: string;
  cr_idx: string;
  type: ChatRoomType;
  /** One entry in a club room, none in a one-to-one room. */
  club_info: { club_idx: string; club_name: string; symbol: string }[];
}

export interface RawChatRoom extends Pick<ChatRoom, "room_id" | "type"> {
  cr_idx: Id;
  club_info?: { club_idx: Id; club_name: string; symbol?: string | null }[] | null;
  user_cnt?: number | string;
}

/** An item of "chat/list", with the signed-in member's id, notification switch and state. */
export interface ListedRoom extends ChatRoom {
  member_idx: string;
  is_push: Flag;
  is_active: MembershipState;
  user_list: ChatMember[];
}

export interface RawListedRoom extends RawChatRoom {
  member_idx: Id;
  is_push?: Flag | null;
  is_active?: MembershipState | null;
  user_list?: RawChatMember[] | null;
}

export interface ChatMember {
  /** Also the name of the member's collection of read marks. */
  member_idx: string;
  nick_name: string;
  /** "" outside club rooms. */
  club_nick_name: string;
  member_name: string;
  picture: string;
  /** From "99" for the club's master down to "0" for somebody who left; null outside club rooms. */
  level_code: string | null;
  /** "T": the account, or the membership of the club, has ended. */
  is_del: Flag;
  is_active: MembershipState;
  is_push: Flag;
  /** "YYYY-MM-DD HH:mm:ss": older messages are hidden from this member. A missing one means now. */
  reg_date?: string | null;
  /** Whether the signed-in member blocks this one; `is_chat_blocked` wins where both are sent. */
  is_chat_blocked?: Flag | null;
  is_blocked?: Flag | null;
}

type Loose<Fields> = { [Name in keyof Fields]?: Fields[Name] | null };

export interface RawChatMember extends Loose<Omit<ChatMember, "member_idx" | "level_code">> {
  member_idx: Id;
  level_code?: Id | null;
}

/** The signed-in member, as `params` of an answer names them. */
export interface ChatCaller {
  member_idx: string;
  nick_name: string;
  member_name: string;
}

export type RawChatCaller = Pick<RawChatMember, keyof ChatCaller>;

export interface ChatAnswer<Data> {
  data: Data;
  params: RawChatCaller;
}

/** The `data` of "chat/info"; empty when there is no such room for this member. */
export interface RawRoomInfo {
  room_info?: RawChatRoom | null;
  user_list?: RawChatMember[] | null;
}

/** The `data` of "chat/invite", and of its refusals that name an existing room. */
export type RawInvitedRoom = Pick<RawChatRoom, "room_id" | "cr_idx">;

/** An item of "chat/blocklist". */
export type RawBlockedMember = Pick<RawChatMember, keyof ChatCaller | "picture">;

/** Asks for a room. Any one of these names it. */
export interface RoomKey {
  cr_idx?: Id;
  club_idx?: Id;
  room_id?: string;
}

/** Asks a member for a one-to-one chat. */
export interface ChatInvitation {
  ot_mb_idx: string;
  /** "YYYY-MM-DD HH:mm:ss": the messages of the room begin then. */
  reg_date: string;
}

/** Accepts a chat request. */
export interface ChatAcceptance {
  cr_idx: string;
  /** The accepting member's own id. */
  ot_mb_idx: string;
  is_active: "T";
  /** "YYYY-MM-DD HH:mm:ss" */
  reg_date: string;
}

/** Leaves a room. */
export interface ChatLeave {
  cr_idx: string;
}

/** Switches the member's push notices for a room. */
export interface RoomBell {
  cr_idx: string;
  is_push: Flag;
}

export interface ChatBlock {
  ot_mb_idx: string;
  is_block: Flag;
}

/** The push notice of a message. */
export interface PushNotice {
  cr_idx: Id;
  msg: string;
  /** Members who are online in the room and need no notice. */
  exc_mb_idx?: string[];
}

/** One of these is sent at a time. */
export interface ChatSettings {
  is_chat?: Flag;
  is_chat_preview?: Flag;
  is_chat_invite?: Flag;
}

/** A room with its members, as the room screen holds it. */
export interface OpenRoom {
  room: ChatRoom;
  /** The signed-in member. */
  member: ChatMember;
  /** Everybody who is or was in the room, the signed-in member included. */
  members: ChatMember[];
}

/** The kinds of system message: a chat request, a member who left, a member who joined the club. */
export type ChatNotify = "invite" | "out" | "register";

/** A document in its room's collection. It is never edited. */
export interface ChatMessage {
  /** "" for a picture. */
  msg: string;
  /** Whole seconds, in milliseconds since 1970. */
  timestamp: number;
  /** The sender, or the member whom a system message is about. */
  mb_idx: string;
  /** Path on the image host, and the picture's size if the sender knew it. */
  image?: string;
  width?: number;
  height?: number;
  notify?: ChatNotify;
  /** Who joined, in a "register" message. The whole room reads it: write nothing but these fields. */
  member?: Pick<
    ChatMember,
    "member_idx" | "nick_name" | "club_nick_name" | "member_name" | "level_code"
  >;
}

/** The row of a club's join request, which some phones write as `member` of a "register" message. */
interface JoinRequestFields {
  userId: Id;
  nickName: string;
  clubNickName: string;
  memberName: string;
}

export interface RawChatMessage extends Omit<ChatMessage, "msg" | "mb_idx" | "member"> {
  msg?: string | null;
  mb_idx: Id;
  member?: Loose<RawChatMember & JoinRequestFields> | null;
}

/** A document in its member's collection; its id is the `room_id`. */
export interface ChatReadMark {
  /** The first timestamp that is not read yet. */
  lastest?: number;
  /** When the membership began or the request was accepted: an open room list reloads on it. */
  reg_date?: number;
}
