import { messageOf } from "@/core/api/client";
import { keptUntilSent } from "@/core/keptUntilSent";
import { store } from "@/core/store/store";
import { flash } from "@/core/utils/flash";
import { documents } from "@/platform/documents";

import { isInside } from "../members";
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
  room_id: string;
  outbox: Outbox;
  setRoom(open: OpenRoom): void;
  /** Members who are online in the room get no push notice. */
  setOnline(members: string[]): void;
  /** Nothing more is sent, or kept on the phone. */
  close(): void;
}

/** Outside React, because an outbox goes on sending after its room was closed. */
const outboxes = new Map<string, RoomOutbox>();

const outboxesOf = (memberId: string) =>
  [...outboxes].filter(([key]) => key.startsWith(`${memberId}/`));

export function outboxOf(room: RoomIds, memberId: string): RoomOutbox {
  const key = `${memberId}/${room.room_id}`;
  const known = outboxes.get(key) ?? createRoomOutbox(room, memberId);
  outboxes.set(key, known);
  return known;
}

function createRoomOutbox({ room_id, cr_idx }: RoomIds, memberId: string): RoomOutbox {
  /** The room whose request this member has not answered yet; undefined until that is known. */
  let request: OpenRoom | null | undefined;
  /** A message has failed: the room may have become a request again, or closed. */
  let isOutdated = false;
  let online: string[] = [];
  let isClosed = false;
  const isSignedIn = () => !isClosed && store.getState().auth.user?.member_idx === memberId;
  function assertSignedIn() {
    if (!isSignedIn()) throw new Error("The sender is no longer signed in.");
  }
  function setRoom(open: OpenRoom) {
    request = open.member.is_active === "W" ? open : null;
  }
  async function lookUpRoom() {
    const open = await fetchOpenRoom({ cr_idx });
    isOutdated = false;
    if (open && isInside(open.member)) return setRoom(open);
    // Whoever had the room open is told by the next refusal.
    if (request !== undefined) return;
    // Left or closed since the message was written.
    outbox.discardAll();
    throw new Error("The sender is no longer in the room.");
  }

  const outbox = createOutbox({
    keep: (item) => unsent.keep(memberId, { ...item, room_id, cr_idx }),
    drop: (id) => unsent.drop(memberId, id),
    isSignedIn,
    async prepare() {
      assertSignedIn();
      if (request === undefined || isOutdated) await lookUpRoom();
      if (request) await acceptChat(request);
      request = null;
    },
    async push(msg) {
      assertSignedIn();
      await pushMessage({ cr_idx, exc_mb_idx: online, msg });
    },
    ping: () => fetchRoom({ cr_idx }),
    async write(id, message, signal) {
      assertSignedIn();
      await documents.set(room_id, id, message, signal);
    },
    now: timestamp,
    onError(error) {
      isOutdated = true;
      flash(isUnreachable(error) ? "메시지를 보내지 못했습니다." : messageOf(error));
    },
  });

  return {
    room_id,
    outbox,
    setRoom,
    setOnline: (members) => void (online = members),
    close() {
      isClosed = true;
      outbox.discardAll();
    },
  };
}

/** Sends what a member has written before the app, or their login, has ended. */
export async function sendUnsentMessages(memberId: string): Promise<void> {
  const kept = await unsent.list(memberId);
  for (const room of kept) outboxOf(room, memberId);
  for (const [, { outbox, room_id }] of outboxesOf(memberId))
    outbox.resume(kept.filter((item) => item.room_id === room_id));
}

/** For a room that the member has left: what waits there would be refused, or stand there on a return. */
export function giveUpRoom(room_id: string, memberId: string): void {
  outboxes.get(`${memberId}/${room_id}`)?.outbox.discardAll();
}

/** For a logout that was chosen: what the member has written and not sent is given up. */
export function giveUpUnsentMessages(memberId: string): void {
  for (const [key, outbox] of outboxesOf(memberId)) {
    outbox.close();
    outboxes.delete(key);
  }
  void unsent.dropAll(memberId);
}
