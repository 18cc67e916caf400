import { messageOf } from "@/core/api/client";
import { store } from "@/core/store/store";
import { flash } from "@/core/utils/flash";
import { documents } from "@/platform/documents";

import { acceptChat, pushMessage, type OpenRoom } from "../queries";
import { timestamp } from "../times";
import { createOutbox, isUnreachable, type Outbox } from "./outbox";

/** What is sent into a room, and what sending needs to know of it. */
export interface Desk {
  outbox: Outbox;
  /** The room as it now is. */
  know(open: OpenRoom): void;
  /** Members who look at the room need no notice. */
  setOnline(members: string[]): void;
}

/** They go on sending after their room was closed, and keep what could not be sent. */
const desks = new Map<string, Desk>();

export function deskOf(open: OpenRoom): Desk {
  const key = `${open.room.room_id}/${open.member.member_idx}`;
  const desk = desks.get(key) ?? createDesk(open);
  desks.set(key, desk);
  return desk;
}

function createDesk(open: OpenRoom): Desk {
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
    know(now) {
      open = now;
      isWaiting = now.member.is_active === "W";
    },
    setOnline: (members) => void (online = members),
  };
}
