import { returnTo } from "@/core/navigation/navigate";

import type { ChatRoom } from "../types";

/** From a room that is no longer the member's to the list of the others; it must not wait beneath. */
export function toRoomsWithout({ cr_idx }: Pick<ChatRoom, "cr_idx">): void {
  returnTo("ChatsIndex", { remove_cr_idx: cr_idx });
}
