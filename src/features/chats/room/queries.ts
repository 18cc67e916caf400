import { queryOptions } from "@tanstack/react-query";

import { apiClient } from "@/core/api/client";
import { onUploadImage } from "@/core/api/uploadImage";
import { now } from "@/core/clock";
import { useMutation } from "@/core/mutation";
import { queryClient } from "@/core/query";
import type { Flag } from "@/core/wire";
import { documents } from "@/platform/documents";
import type { PickedPhoto } from "@/platform/photos/types";

import { partnerOf } from "../members";
import { fetchRoom, invalidateRooms, openRoomsKey, roomsKey } from "../queries";
import { dateTextOf, timestamp, twoWeekFloor } from "../shared/times";
import type { ChatAcceptance, ChatMember, OpenRoom, RoomBell, RoomKey } from "../types";

/** The room, or null when there is none for this member. */
export async function fetchOpenRoom(key: RoomKey): Promise<OpenRoom | null> {
  const { data, params: me } = await fetchRoom(key);
  const { room_info: room, user_list: members } = data;
  const member = members.find(({ member_idx }) => member_idx === me.member_idx);
  return room && member ? { room, members, member } : null;
}

export function roomQuery(key: RoomKey) {
  const queryKey = [...openRoomsKey, key];
  return queryOptions({
    queryKey,
    // A room that the member leaves stays as it was until it has closed.
    queryFn: async () =>
      (await fetchOpenRoom(key)) ?? queryClient.getQueryData<OpenRoom>(queryKey) ?? null,
    // Not kept after closing: the member may leave, or join again with a later `reg_date`.
    gcTime: 0,
  });
}

/** Changes the cached members of an open room. */
export function updateMembers(room_id: string, change: (members: ChatMember[]) => ChatMember[]) {
  queryClient.setQueriesData<OpenRoom | null>({ queryKey: openRoomsKey }, (open) => {
    if (open?.room.room_id !== room_id) return undefined;
    const members = change(open.members);
    const member = members.find(({ member_idx }) => member_idx === open.member.member_idx);
    return { ...open, members, member: { ...open.member, ...member } };
  });
}

/** Whether the room holds messages that are too old to be shown. */
export const hasOldMessagesQuery = (room_id: string) =>
  queryOptions({
    queryKey: ["chats", "old", room_id],
    queryFn: async () => {
      const where = { timestamp: { below: twoWeekFloor() } };
      return (await documents.count(room_id, { where, limit: 1 })) > 0;
    },
  });

/** Switches the member's push notices for one room. */
export const useRoomBell = ({ room, member }: OpenRoom) =>
  useMutation({
    mutationFn: (is_push: Flag) =>
      apiClient.post<unknown, RoomBell>("chat/udt/alarm", { cr_idx: room.cr_idx, is_push }),
    reload: invalidateRooms,
    onSuccess: (_, is_push) =>
      updateMembers(room.room_id, (members) =>
        members.map((one) => (one.member_idx === member.member_idx ? { ...one, is_push } : one)),
      ),
  });

/** Accepts a one-to-one chat request. Safe to repeat. */
export async function acceptChat({ room, member, members }: OpenRoom): Promise<void> {
  await apiClient.post<unknown, ChatAcceptance>("chat/udt/accept", {
    cr_idx: room.cr_idx,
    ot_mb_idx: member.member_idx,
    is_active: "T",
    reg_date: dateTextOf(now()),
  });
  // A new `reg_date` makes the inviter's open list show the room. The reply is sent without it, too.
  const inviter = partnerOf(members, member.member_idx);
  if (inviter) {
    const reg_date = timestamp();
    await documents.update(inviter.member_idx, room.room_id, { reg_date }).catch(() => undefined);
  }
  void queryClient.invalidateQueries({ queryKey: roomsKey });
  await queryClient.invalidateQueries({ queryKey: openRoomsKey });
}

export const UPLOAD_FAILED = "이미지 업로드에 실패했습니다";

/** Uploads a picture and gives the fields of its message. */
export const useUploadPicture = () =>
  useMutation({
    mutationFn: async (photo: PickedPhoto) => {
      const [image] = await onUploadImage({ images: photo, path: "chat" });
      if (!image) throw new Error("The upload stored nothing.");
      return { image, width: photo.width, height: photo.height };
    },
    // A picture picked during an upload replaces that one.
    queue: true,
    errorMessage: UPLOAD_FAILED,
  });
