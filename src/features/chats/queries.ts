import { type ApiBody, apiClient, wasAnswered } from "@/core/api/client";
import { now } from "@/core/clock";
import { queryClient } from "@/core/query";
import { store } from "@/core/store/store";
import { type Id, toFlag } from "@/core/wire";
import { documents } from "@/platform/documents";
import type { DocumentChange, Query, StoredDocument } from "@/platform/documents/types";

import { normalizeListedRoom, normalizeMember, normalizeMessage, normalizeRoom } from "./normalize";
import { dateTextOf, timestamp } from "./shared/times";
import type {
  ChatAnswer,
  ChatBlock,
  ChatCaller,
  ChatInvitation,
  ChatMessage,
  ChatReadMark,
  ListedRoom,
  PushNotice,
  RawBlockedMember,
  RawChatMessage,
  RawInvitedRoom,
  RawListedRoom,
  RawRoomInfo,
  RoomKey,
} from "./types";

/** The room list; each room's last message and unread count are cached under it. */
export const roomsKey = ["chats", "rooms"];

/** The rooms that are open, with their members. */
export const openRoomsKey = ["chats", "room"];

/** Whatever changes in the list also shows in a room that is open. */
export function invalidateRooms(): Promise<void> {
  void queryClient.invalidateQueries({ queryKey: openRoomsKey });
  return queryClient.invalidateQueries({ queryKey: roomsKey });
}

export async function fetchRooms(): Promise<ListedRoom[]> {
  const { data } = await apiClient.post<ChatAnswer<RawListedRoom[] | null>>("chat/list");
  return (data ?? []).map(normalizeListedRoom);
}

export async function fetchRoom(key: RoomKey) {
  const { data, params } = await apiClient.post<ChatAnswer<RawRoomInfo | null>, RoomKey>(
    "chat/info",
    key,
  );
  const room_info = data?.room_info ? normalizeRoom(data.room_info) : undefined;
  const user_list = (data?.user_list ?? []).map(normalizeMember);
  return { data: { room_info, user_list }, params: normalizeMember(params) };
}

/** Only the server's part of a chat request: use `requestChat`. */
export const inviteMember = (memberId: Id) =>
  apiClient.post<ChatAnswer<RawInvitedRoom>, ChatInvitation>("chat/invite", {
    ot_mb_idx: String(memberId),
    reg_date: dateTextOf(now()),
  });

export async function fetchBlockedMembers(): Promise<RawBlockedMember[]> {
  return (await apiClient.post<ApiBody<RawBlockedMember[] | null>>("chat/blocklist")).data ?? [];
}

/** Blocks or unblocks a member for one-to-one chats. Returns the signed-in member. */
export async function setBlocked(memberId: Id, isBlocked: boolean): Promise<ChatCaller> {
  const id = String(memberId);
  const me = store.getState().auth.user;
  const { params } = await apiClient
    .post<ChatAnswer<unknown>, ChatBlock>("chat/udt/block", {
      ot_mb_idx: id,
      is_block: toFlag(isBlocked),
    })
    .catch(async (error: unknown) => {
      if (wasAnswered(error) || !me) throw error;
      // Without an answer the list tells whether it was done.
      const blocked = await fetchBlockedMembers();
      if (blocked.some(({ member_idx }) => String(member_idx) === id) !== isBlocked) throw error;
      return { params: me };
    });
  void invalidateRooms();
  return normalizeMember(params);
}

/** Sends the push notice of a message to the other members. Not safe to repeat. */
export const pushMessage = (notice: PushNotice) =>
  apiClient.post<unknown, PushNotice>("chat/push", notice);

export const addMessage = (room_id: string, message: ChatMessage) =>
  documents.add(room_id, message);

/** Adds the "out" message of a one-to-one room. The member has left even if this write fails. */
export function addLeaveNotice(room_id: string, me: ChatCaller): void {
  const notice: ChatMessage = {
    msg: `${me.nick_name}(${me.member_name})회원이 채팅방을 나갔습니다.`,
    timestamp: timestamp(),
    mb_idx: me.member_idx,
    notify: "out",
  };
  addMessage(room_id, notice).catch(() => undefined);
}

/** Replaces a member's whole read mark for a room. */
export const writeReadMark = (member_idx: string, room_id: string, mark: ChatReadMark) =>
  documents.set(member_idx, room_id, mark);

/** Deletes the read marks of all rooms. */
export async function removeReadMarks(member_idx: string): Promise<void> {
  const marks = await documents.query(member_idx);
  await Promise.allSettled(marks.map(({ id }) => documents.remove(member_idx, id)));
}

const normalizeDocument = <Found extends StoredDocument<RawChatMessage>>(found: Found) => ({
  ...found,
  data: normalizeMessage(found.data),
});

/** Reads a room's messages from the document store, once or live. */
export const messageStore = {
  query: async (room_id: string, query: Query): Promise<StoredDocument<ChatMessage>[]> =>
    (await documents.query<RawChatMessage>(room_id, query)).map(normalizeDocument),

  watch: (
    room_id: string,
    query: Query,
    listener: (changes: DocumentChange<ChatMessage>[]) => void,
  ) =>
    documents.watch<RawChatMessage>(room_id, query, (changes) =>
      listener(changes.map(normalizeDocument)),
    ),
};
