import { messageOf } from "@/core/api/client";
import { store } from "@/core/store/store";
import { flash } from "@/core/utils/flash";
import { documents } from "@/platform/documents";

import { acceptChat, pushMessage, type OpenRoom } from "../queries";
import { timestamp } from "../shared/times";
import { createOutbox, isUnreachable, type Outbox } from "./outbox";

/** What a member sends into a room, and what sending needs to know of it. */
export interface RoomOutbox {
  outbox: Outbox;
  /** The room as it now is. */
  setRoom(open: OpenRoom): void;
  /** Members who look at the room need no notice. */
  setOnline(members: string[]): void;
}

/** Kept here, as they go on sending after their room was closed. */
const outboxes = new Map<string, RoomOutbox>();

export function outboxOf(open: OpenRoom): RoomOutbox {
  const key = `${open.room.room_id}/${open.member.member_idx}`;
  const known = outboxes.get(key) ?? createRoomOutbox(open);
  outboxes.set(key, known);
  return known;
}

function createRoomOutbox(open: OpenRoom): RoomOutbox {
  const { room, member } = open;
  let isWaiting = member.is_active === "W";
  let online: string[] = [];
  const isHere = () => store.getState().auth.user?.member_idx === member.member_idx;

  const outbox = createOutbox({
    async push(msg) {
      if (!isHere()) throw new Error("Another member is signed in");
      if (isWaiting) await acceptChat(open);
      isWaiting = false;
      await pushMessage({ cr_idx: room.cr_idx, exc_mb_idx: online, msg });
    },
    write: (id, message) => documents.set(room.room_id, id, message),
    now: timestamp,
    onRefused(error) {
      // Whoever uses the phone now is not told.
      if (isHere()) flash(isUnreachable(error) ? "메시지를 보내지 못했습니다." : messageOf(error));
    },
  });

  return {
    outbox,
    setRoom(now) {
      open = now;
      isWaiting = now.member.is_active === "W";
    },
    setOnline: (members) => void (online = members),
  };
}
