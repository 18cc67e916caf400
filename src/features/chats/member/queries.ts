import { useState } from "react";

import { apiClient } from "@/core/api/client";
import { useMutation } from "@/core/mutation";
import { flash } from "@/core/utils/flash";
import type { Id } from "@/core/wire";

import { addLeaveNotice, fetchRooms, invalidateRooms, setBlocked } from "../queries";
import { giveUpRoom } from "../shared/outboxes";
import { requestChat } from "../shared/requestChat";
import type { ChatCaller, ChatLeave, OpenRoom } from "../types";
import { blockToast } from "./popupMember";

export const useRequestChat = (memberId: Id) =>
  useMutation({ mutationFn: (firstMessage: string) => requestChat(memberId, firstMessage) });

function endMembership(room_id: string, me: ChatCaller): void {
  giveUpRoom(room_id, me.member_idx);
  addLeaveNotice(room_id, me);
}

export const useLeaveRoom = ({ room, member }: OpenRoom) =>
  useMutation({
    mutationFn: () => apiClient.post<unknown, ChatLeave>("chat/udt/leave", { cr_idx: room.cr_idx }),
    once: true,
    reload: invalidateRooms,
    onSuccess: () => endMembership(room.room_id, member),
  });

/** `shared` keeps the rooms of the two for a second try, as the first may have been carried out. */
async function blockAndLeave(memberId: Id, shared: Set<string>): Promise<void> {
  // Listed first: after the block the server no longer lists the shared rooms.
  for (const { type, user_list, room_id } of await fetchRooms()) {
    const isShared = user_list.some(({ member_idx }) => member_idx === String(memberId));
    if (type === "P" && isShared) shared.add(room_id);
  }
  const me = await setBlocked(memberId, true);
  for (const room_id of shared) endMembership(room_id, me);
  shared.clear();
}

/** Unblocks a member, or blocks them and leaves the one-to-one rooms shared with them. */
export function useToggleBlock(memberId: Id) {
  const [shared] = useState(() => new Set<string>());
  return useMutation({
    mutationFn: async (block: boolean) => {
      await (block ? blockAndLeave(memberId, shared) : setBlocked(memberId, false));
    },
    onSuccess: (_, block) => flash(blockToast(block)),
  });
}
