import { useState } from "react";

import { useMutation } from "@/core/mutation";
import { flash } from "@/core/utils/flash";
import type { Id } from "@/core/wire";

import { addLeaveNotice, fetchRooms, setBlocked } from "../queries";
import { requestChat } from "../shared/requestChat";
import { blockToast } from "./popupMember";

export const useRequestChat = (memberId: Id) =>
  useMutation({ mutationFn: (firstMessage: string) => requestChat(memberId, firstMessage) });

/** `shared` keeps the rooms of the two for a second try, as the first may have been carried out. */
async function blockAndLeave(memberId: Id, shared: Set<string>): Promise<void> {
  // Listed first: after the block the server no longer lists the shared rooms.
  for (const { type, user_list, room_id } of await fetchRooms()) {
    const isShared = user_list.some(({ member_idx }) => member_idx === String(memberId));
    if (type === "P" && isShared) shared.add(room_id);
  }
  const me = await setBlocked(memberId, true);
  for (const room_id of shared) addLeaveNotice(room_id, me);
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
