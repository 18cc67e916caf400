import { type ApiBody, apiClient } from "@/core/api/client";
import { queryClient } from "@/core/query";

import type { ChatCaller, ChatMessage, ListedRoom } from "../records";
import { addMessage, roomsKey } from "../queries";
import { timestamp } from "../times";

export const setBlocked = (memberId: string | number, isBlocked: boolean) =>
  apiClient.post<ApiBody<unknown, ChatCaller>>("chat/udt/block", {
    ot_mb_idx: String(memberId),
    is_block: isBlocked ? "T" : "F",
  });

/** Blocks a member for one-to-one chats, and tells the rooms of the two that the user has left. */
export async function blockMember(memberId: string | number): Promise<void> {
  const { data } = await apiClient.post<ApiBody<ListedRoom[]>>("chat/list");
  const shared = data.filter(
    ({ type, user_list }) =>
      type === "P" && user_list.some(({ member_idx }) => member_idx === String(memberId)),
  );
  const { params: me } = await setBlocked(memberId, true);
  const goodbye: ChatMessage = {
    msg: `${me.nick_name}(${me.member_name})회원이 채팅방을 나갔습니다.`,
    timestamp: timestamp(),
    mb_idx: me.member_idx,
    notify: "out",
  };
  void queryClient.invalidateQueries({ queryKey: roomsKey });
  // The member is blocked, whenever the rooms hear of it.
  void Promise.allSettled(shared.map(({ room_id }) => addMessage(room_id, goodbye)));
}
