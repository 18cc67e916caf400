/** "P": two people, one of whom asked for it. "C": a club's members. */
export type ChatRoomType = "P" | "C";

/** A room as the server gives it to one of its members. */
export interface ChatRoom {
  /** Names the collection of its messages in the document store. */
  room_id: string;
  cr_idx: string;
  type: ChatRoomType;
  /** The club of a club room. */
  club_info: { club_idx: string; club_name: string; symbol: string }[];
  /** Whoever asks, with their own bell and state. */
  member_idx: string;
  is_push: "T" | "F";
  is_active: ChatMember["is_active"];
  user_cnt: number;
}

export interface ListedRoom extends ChatRoom {
  user_list: ChatMember[];
}

export interface ChatMember {
  /** Also names the collection of the member's read marks. */
  member_idx: string;
  nick_name: string;
  club_nick_name?: string;
  member_name: string;
  picture: string;
  /** In club rooms, from "99" for the master down to "0" for somebody who left. */
  level_code: string | null;
  /** "T": the account, or the membership of the club, has ended. */
  is_del: "T" | "F";
  /** "F": has left. "W": was invited and has not answered yet. */
  is_active: "T" | "F" | "W";
  is_push: "T" | "F";
  /** "YYYY-MM-DD HH:mm:ss": older messages stay hidden from this member. */
  reg_date: string;
  is_blocked?: "T" | "F";
}

/** The member who asks, as every answer about chats names them. */
export interface ChatCaller {
  member_idx: string;
  nick_name: string;
  member_name: string;
}

export interface RoomInfo {
  /** Missing when there is no such room for this member. */
  room_info?: ChatRoom;
  user_list?: ChatMember[];
}

/** Notices between the messages: a chat is asked for, somebody leaves, somebody joins the club. */
export type ChatNotify = "invite" | "out" | "register";

/** A document in the collection of its room. It never changes. */
export interface ChatMessage {
  /** "" for a picture. */
  msg: string;
  /** Whole seconds, in milliseconds since 1970. */
  timestamp: number;
  /** Who wrote it, or whom a notice is about. */
  mb_idx: string;
  /** Path on the image host, and the picture's size where the sender knew it. */
  image?: string;
  width?: number;
  height?: number;
  notify?: ChatNotify;
  /** Who joined, in a "register" notice. */
  member?: Partial<ChatMember> & Pick<ChatMember, "member_idx">;
}

/** A document in the collection of its member, by the name of the room. */
export interface ChatReadMark {
  /** The first moment whose messages are not read yet. */
  lastest?: number;
  /** When the room began, or was accepted: lists that are open pick it up by this. */
  reg_date?: number;
}
