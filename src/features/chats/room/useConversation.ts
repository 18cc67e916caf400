import { useQuery } from "@tanstack/react-query";
import { useEffect, useState, useSyncExternalStore } from "react";

import { documents } from "@/platform/documents";
import { presence } from "@/platform/presence";

import { membersAfter } from "../members";
import { writeReadMark, type OpenRoom } from "../queries";
import type { ChatMember } from "../types";
import { millisOf, timestamp, twoWeekFloor } from "../shared/times";
import { createConversation } from "./conversation";
import { outboxOf } from "./outboxes";

/** An open room: its messages as they come, what is on its way, and the member's read mark. */
export function useConversation(
  open: OpenRoom,
  changeMembers: (change: (members: ChatMember[]) => ChatMember[]) => void,
) {
  const { room_id } = open.room;
  const { member_idx, reg_date } = open.member;

  const [{ outbox, setRoom, setOnline }] = useState(() => outboxOf(open));
  const [openedAt] = useState(timestamp);
  const [conversation] = useState(() =>
    createConversation({
      documents,
      room_id,
      since: Math.max(twoWeekFloor(), millisOf(reg_date)),
      onArrival(messages) {
        const notices = messages.filter(({ notify }) => notify);
        if (notices.length) changeMembers((members) => notices.reduce(membersAfter, members));
      },
    }),
  );

  useEffect(() => setRoom(open), [setRoom, open]);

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
  const posts = useSyncExternalStore(outbox.subscribe, outbox.posts);

  // The mark goes along with what has been seen, one's own messages included.
  const newest = messages[0]?.data.timestamp ?? 0;
  useEffect(() => {
    if (state !== "open") return;
    const lastest = Math.max(openedAt, newest + 1);
    // The next message moves it again.
    writeReadMark(member_idx, room_id, { lastest }).catch(() => undefined);
  }, [state, newest, openedAt, member_idx, room_id]);

  const isWhole = state === "open" && !hasMore;
  const { data: hasMessageTwoWeeksAgo = false } = useQuery({
    queryKey: ["chats", "old", room_id],
    queryFn: async () => {
      const where = { timestamp: { below: twoWeekFloor() } };
      return (await documents.count(room_id, { where, limit: 1 })) > 0;
    },
    enabled: isWhole,
  });

  return {
    state,
    messages,
    posts,
    outbox,
    hasMessageTwoWeeksAgo: isWhole && hasMessageTwoWeeksAgo,
    loadOlder: () => void conversation.loadOlder(),
    reopen: () => void conversation.open(),
  };
}
