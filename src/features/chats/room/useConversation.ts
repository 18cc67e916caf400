/*
 * Joins three sources for the room screen: the conversation of stored messages, the outbox of
 * unsent ones, and presence. Messages the outbox has stored are handed to the conversation, and
 * who is online is handed to the outbox. The read mark is written from the newest message once the
 * conversation is open.
 */
import { useQuery } from "@tanstack/react-query";
import { useEffect, useState, useSyncExternalStore } from "react";

import { joinedAt } from "@/core/unreadMessages";
import { presence } from "@/platform/presence";

import { membersAfter } from "../members";
import { invalidateRooms, messageStore, writeReadMark } from "../queries";
import { outboxOf } from "../shared/outboxes";
import { timestamp, twoWeekFloor } from "../shared/times";
import type { OpenRoom } from "../types";
import { createConversation } from "./conversation";
import { hasOldMessagesQuery, updateMembers } from "./queries";

/** An open room's stored and unsent messages. Keeps the member's read mark and presence current. */
export function useConversation(open: OpenRoom) {
  const { room_id } = open.room;
  const { member_idx } = open.member;

  const [{ outbox, setRoom, setOnline }] = useState(() => outboxOf(open.room, member_idx));
  const [openedAt] = useState(timestamp);
  // Created once per mount with the first room's id and start time, so another room needs a new
  // mount.
  const [conversation] = useState(() =>
    createConversation({
      store: messageStore,
      room_id,
      since: Math.max(twoWeekFloor(), joinedAt(open.member)),
      onArrival(messages) {
        const notices = messages.filter(({ notify }) => notify);
        if (notices.length === 0) return;
        // Notices are applied one after another, each to the list the previous one produced.
        updateMembers(room_id, (members) => notices.reduce(membersAfter, members));
        // A notice tells neither photos nor who has to answer a request.
        void invalidateRooms();
      },
    }),
  );

  useEffect(() => setRoom(open), [setRoom, open]);

  // The cleanup undoes all three steps, so nothing arrives in a closed conversation. The outbox
  // itself is not stopped.
  useEffect(() => {
    void conversation.open();
    const stopStored = outbox.onStored(conversation.add);
    const leave = presence.enter(room_id, member_idx, setOnline);
    return () => {
      conversation.close();
      stopStored();
      leave();
    };
  }, [conversation, outbox, setOnline, room_id, member_idx]);

  const { messages, state, hasMore } = useSyncExternalStore(
    conversation.subscribe,
    conversation.get,
  );
  const unsent = useSyncExternalStore(outbox.subscribe, outbox.get);

  // The read mark follows the newest message, the member's own included.
  const newest = messages[0]?.data.timestamp ?? 0;
  useEffect(() => {
    if (state !== "open") return;
    // With `openedAt` 900 and a newest message at 1000 the mark is 1001; in an empty room `newest`
    // is 0 and `openedAt` counts.
    const lastest = Math.max(openedAt, newest + 1);
    // A failure is ignored: the next message writes the mark again.
    writeReadMark(member_idx, room_id, { lastest }).catch(() => undefined);
  }, [state, newest, openedAt, member_idx, room_id]);

  const isFullyLoaded = state === "open" && !hasMore;
  // Asked only when no older page is left. A disabled query can still return cached data, so the
  // result below checks `isFullyLoaded` again.
  const { data: hasMessageTwoWeeksAgo = false } = useQuery({
    ...hasOldMessagesQuery(room_id),
    enabled: isFullyLoaded,
  });

  return {
    state,
    messages,
    unsent,
    outbox,
    hasMessageTwoWeeksAgo: isFullyLoaded && hasMessageTwoWeeksAgo,
    loadOlder: () => void conversation.loadOlder(),
    reopen: () => void conversation.open(),
  };
}
