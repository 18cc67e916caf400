import { returnTo } from "@/core/navigation/navigate";

import type { ChatRoom } from "../types";

/** Closes a room that the member has left, and shows the room list without it. */
export function toRoomsWithout({ cr_idx }: Pick<ChatRoom, "cr_idx">): void {
  returnTo("ChatsIndex", { remove_cr_idx: cr_idx });
}
