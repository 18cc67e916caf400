import { messageOf } from "@/core/api/client";
import { store } from "@/core/store/store";
import { flash } from "@/core/utils/flash";
import { documents } from "@/platform/documents";

import { fetchRoom, pushMessage } from "../queries";
import { timestamp } from "../shared/times";
import type { OpenRoom } from "../types";
import { createOutbox, isUnreachable, type Outbox } from "./outbox";
import { acceptChat } from "./queries";

/** A member's outbox for one room, which the room screen keeps up to date. */
interface RoomOutbox {
  outbox: Outbox;
  setRoom(open: OpenRoom): void;
  /** Members who are online in the room get no push notice. */
  setOnline(members: string[]): void;
}

/** Outside React, because an outbox goes on sending after its room was closed. */
const outboxes = new Map<string, RoomOutbox>();

export function outboxOf(open: OpenRoom): RoomOutbox {
  const key = `${open.room.room_id}/${open.member.member_idx}`;
  const known = outboxes.get(key) ?? createRoomOutbox(open);
  outboxes.set(key, known);
  return known;
}

function createRoomOutbox(open: OpenRoom): RoomOutbox {
  const { room, member } = open;
  let isInvited = member.is_active === "W";
  let online: string[] = [];
  const isSignedIn = () => store.getState().auth.user?.member_idx === member.member_idx;
  function assertSignedIn() {
    if (!isSignedIn()) throw new Error("The sender is no longer signed in.");
  }

  const outbox = createOutbox({
    async prepare() {
      assertSignedIn();
      if (isInvited) await acceptChat(open);
      isInvited = false;
    },
    async push(msg) {
      assertSignedIn();
      await pushMessage({ cr_idx: room.cr_idx, exc_mb_idx: online, msg });
    },
    ping: () => fetchRoom({ cr_idx: room.cr_idx }),
    write: (id, message) => documents.set(room.room_id, id, message),
    now: timestamp,
    onError(error) {
      // After a logout the next user must not see it.
      if (isSignedIn())
        flash(isUnreachable(error) ? "메시지를 보내지 못했습니다." : messageOf(error));
    },
  });

  return {
    outbox,
    setRoom(current) {
      open = current;
      isInvited = current.member.is_active === "W";
    },
    setOnline: (members) => void (online = members),
  };
}
