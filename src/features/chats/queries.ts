import { useMutation, useQuery, useQueryClient } from "@tanstack/react-query";

import { type ApiBody, apiClient } from "@/core/api/client";
import { now } from "@/core/clock";
import { queryClient } from "@/core/query";
import { documents } from "@/platform/documents";

import { partnerOf } from "./members";
import type {
  ChatCaller,
  ChatMember,
  ChatMessage,
  ChatReadMark,
  ChatRoom,
  RoomInfo,
} from "./types";
import { dateTextOf, timestamp } from "./shared/times";

/** The list of the rooms, and below it what is new in each. */
export const roomsKey = ["chats", "rooms"];

/** Every room that is open. */
const openRoomsKey = ["chats", "room"];

/** Which room: by its own id, by its club or by the name of its messages. */
export type RoomKey = { cr_idx?: number; club_idx?: number; room_id?: string };

/** A room with its people, as the signed-in member has it. */
export interface OpenRoom {
  room: ChatRoom;
  /** The signed-in member. */
  member: ChatMember;
  /** Everybody who is or was in the room, the signed-in member too. */
  members: ChatMember[];
}

export const fetchRoom = (key: RoomKey) =>
  apiClient.post<ApiBody<RoomInfo, ChatCaller>>("chat/info", key);

/** The room, or null when there is none for this member. */
async function openRoom(key: RoomKey): Promise<OpenRoom | null> {
  const { data, params } = await fetchRoom(key);
  const { room_info: room, user_list: members = [] } = data;
  const own = members.find(({ member_idx }) => member_idx === params.member_idx);
  return room && own ? { room, members, member: { ...params, ...own } } : null;
}

/** The room, and a way to note what has changed in it. */
export function useRoom(key: RoomKey, enabled: boolean) {
  const queryClient = useQueryClient();
  const queryKey = [...openRoomsKey, key];
  // Asked anew at each opening: the member may have left since, or come back without the past.
  const query = useQuery({ queryKey, queryFn: () => openRoom(key), enabled, gcTime: 0 });

  function changeMembers(change: (members: ChatMember[]) => ChatMember[]): void {
    queryClient.setQueryData<OpenRoom | null>(queryKey, (held) => {
      if (!held) return held;
      const members = change(held.members);
      const member = members.find(({ member_idx }) => member_idx === held.member.member_idx);
      return { ...held, members, member: { ...held.member, ...member } };
    });
  }

  return { ...query, changeMembers };
}

/** Tells a one-to-one room that the member has left it. That is so, whenever the room hears of it. */
export function sayGoodbye(room_id: string, me: ChatCaller): void {
  const notice: ChatMessage = {
    msg: `${me.nick_name}(${me.member_name})회원이 채팅방을 나갔습니다.`,
    timestamp: timestamp(),
    mb_idx: me.member_idx,
    notify: "out",
  };
  addMessage(room_id, notice).catch(() => undefined);
}

/** Ends the membership of a one-to-one room, then says so in it. */
export function useLeaveRoom() {
  return useMutation({
    mutationFn: async ({ room, member }: Pick<OpenRoom, "room" | "member">) => {
      await apiClient.post("chat/udt/leave", { cr_idx: room.cr_idx });
      sayGoodbye(room.room_id, member);
    },
  });
}

/** Switches the notices of one room. */
export function useRoomBell() {
  return useMutation({
    mutationFn: (bell: Pick<ChatRoom, "cr_idx" | "is_push">) =>
      apiClient.post("chat/udt/alarm", bell),
  });
}

/** Says yes to a one-to-one chat, and lets whoever asked know: an open room list waits for it. */
export async function acceptChat({ room, member, members }: OpenRoom): Promise<void> {
  await apiClient.post("chat/udt/accept", {
    cr_idx: room.cr_idx,
    ot_mb_idx: member.member_idx,
    is_active: "T",
    reg_date: dateTextOf(now()),
  });
  const other = partnerOf(members, member.member_idx);
  // Without a mark there is no such list, and the answer goes out all the same.
  if (other) {
    const reg_date = timestamp();
    await documents.update(other.member_idx, room.room_id, { reg_date }).catch(() => undefined);
  }
  void queryClient.invalidateQueries({ queryKey: roomsKey });
  await queryClient.invalidateQueries({ queryKey: openRoomsKey });
}

interface Notice {
  cr_idx: string;
  msg: string;
  /** Members who look at the room and need no notice. */
  exc_mb_idx?: string[];
}

/** Tells the phones of the others about a message. */
export const pushMessage = (notice: Notice) => apiClient.post("chat/push", notice);

export const addMessage = (room_id: string, message: ChatMessage) =>
  documents.add(room_id, message);

/** Replaces the whole mark that says up to where a member has read a room. */
export const writeReadMark = (member_idx: string, room_id: string, mark: ChatReadMark) =>
  documents.set(member_idx, room_id, mark);
