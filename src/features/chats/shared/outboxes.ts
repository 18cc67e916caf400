import { messageOf } from "@/core/api/client";
import { keptUntilSent } from "@/core/keptUntilSent";
import { store } from "@/core/store/store";
import { flash } from "@/core/utils/flash";
import { documents } from "@/platform/documents";

import { fetchRoom, pushMessage } from "../queries";
import { createOutbox, isUnreachable, type Outbox, type Outgoing } from "../room/outbox";
import { acceptChat, fetchOpenRoom } from "../room/queries";
import type { ChatRoom, OpenRoom } from "../types";
import { timestamp } from "./times";

type RoomIds = Pick<ChatRoom, "room_id" | "cr_idx">;

/** What the members of this phone have written, until it is stored in its room. */
const unsent = keptUntilSent<Outgoing & RoomIds>("chats");

/** A member's outbox for one room, which the room screen keeps up to date. */
interface RoomOutbox {
  outbox: Outbox;
  setRoom(open: OpenRoom | null): void;
  /** Members who are online in the room get no push notice. */
  setOnline(members: string[]): void;
  /** Nothing more is sent, or kept on the phone. */
  close(): void;
}

/** Outside React, because an outbox goes on sending after its room was closed. */
const outboxes = new Map<string, RoomOutbox>();

export function outboxOf(room: RoomIds, memberId: string): RoomOutbox {
  const key = `${memberId}/${room.room_id}`;
  const known = outboxes.get(key) ?? createRoomOutbox(room, memberId);
  outboxes.set(key, known);
  return known;
}

function createRoomOutbox({ room_id, cr_idx }: RoomIds, memberId: string): RoomOutbox {
  /** The room whose request this member has not answered yet; undefined until that is known. */
  let request: OpenRoom | null | undefined;
  let online: string[] = [];
  let isClosed = false;
  const isSignedIn = () => !isClosed && store.getState().auth.user?.member_idx === memberId;
  function assertSignedIn() {
    if (!isSignedIn()) throw new Error("The sender is no longer signed in.");
  }
  function setRoom(open: OpenRoom | null) {
    request = open?.member.is_active === "W" ? open : null;
  }

  const outbox = createOutbox({
    keep: async (item) => isClosed || unsent.keep(memberId, { ...item, room_id, cr_idx }),
    drop: (id) => unsent.drop(memberId, id),
    isSignedIn,
    async prepare() {
      assertSignedIn();
      if (request === undefined) setRoom(await fetchOpenRoom({ cr_idx }));
      if (request) await acceptChat(request);
      request = null;
    },
    async push(msg) {
      assertSignedIn();
      await pushMessage({ cr_idx, exc_mb_idx: online, msg });
    },
    ping: () => fetchRoom({ cr_idx }),
    async write(id, message) {
      assertSignedIn();
      await documents.set(room_id, id, message);
    },
    now: timestamp,
    onError: (error) =>
      flash(isUnreachable(error) ? "메시지를 보내지 못했습니다." : messageOf(error)),
  });

  return {
    outbox,
    setRoom,
    setOnline: (members) => void (online = members),
    close: () => void (isClosed = true),
  };
}

/** Sends what a member has written before the app, or their login, has ended. */
export async function sendUnsentMessages(memberId: string): Promise<void> {
  for (const item of await unsent.list(memberId)) outboxOf(item, memberId).outbox.resume(item);
}

/** For a logout that was chosen: what the member has written and not sent is given up. */
export function giveUpUnsentMessages(): void {
  const memberId = store.getState().auth.user?.member_idx;
  if (!memberId) return;
  for (const [key, outbox] of outboxes) {
    if (!key.startsWith(`${memberId}/`)) continue;
    outbox.close();
    outboxes.delete(key);
  }
  void unsent.dropAll(memberId);
}
