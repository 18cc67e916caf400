import { type ApiBody, apiClient } from "@/core/api/client";
import { queryClient } from "@/core/query";

import { roomsKey, sayGoodbye } from "../queries";
import type { ChatCaller, ListedRoom } from "../types";

/** Blocks a member for one-to-one chats, or no longer. Gives the user as the server names them. */
export async function setBlocked(memberId: string | number, isBlocked: boolean) {
  const { params } = await apiClient.post<ApiBody<unknown, ChatCaller>>("chat/udt/block", {
    ot_mb_idx: String(memberId),
    is_block: isBlocked ? "T" : "F",
  });
  void queryClient.invalidateQueries({ queryKey: roomsKey });
  return params;
}

/** Blocks a member, and tells the rooms of the two that the user has left. */
export async function blockMember(memberId: string | number): Promise<void> {
  const { data } = await apiClient.post<ApiBody<ListedRoom[]>>("chat/list");
  const shared = data.filter(
    ({ type, user_list }) =>
      type === "P" && user_list.some(({ member_idx }) => member_idx === String(memberId)),
  );
  const me = await setBlocked(memberId, true);
  for (const { room_id } of shared) sayGoodbye(room_id, me);
}
