import { useMutation } from "@/core/mutation";
import { flash } from "@/core/utils/flash";
import type { Id } from "@/core/wire";

import { addLeaveNotice, fetchRooms, setBlocked } from "../queries";
import { requestChat } from "../shared/requestChat";
import { blockToast } from "./popupMember";

export const useRequestChat = (memberId: Id) =>
  useMutation({ mutationFn: (firstMessage: string) => requestChat(memberId, firstMessage) });

async function blockAndLeave(memberId: Id): Promise<void> {
  // Listed first: after the block the server no longer lists the shared rooms.
  const shared = (await fetchRooms()).filter(
    ({ type, user_list }) =>
      type === "P" && user_list.some(({ member_idx }) => member_idx === String(memberId)),
  );
  const me = await setBlocked(memberId, true);
  for (const { room_id } of shared) addLeaveNotice(room_id, me);
}

/** Unblocks a member, or blocks them and leaves the one-to-one rooms shared with them. */
export const useToggleBlock = (memberId: Id) =>
  useMutation({
    mutationFn: async (block: boolean) => {
      await (block ? blockAndLeave(memberId) : setBlocked(memberId, false));
    },
    onSuccess: (_, block) => flash(blockToast(block)),
  });
