import { useIsFocused } from "@react-navigation/native";
import { useEffect, useState } from "react";

import { useUser } from "@/core/session/useAuth";
import { unreadMessagesQuery } from "@/core/unreadMessages";
import { messageStore } from "@/features/chats/queries";

import type { Club } from "../types";

/** Counts a room's unread messages live, until the returned function is called. */
function checkNewMessage(
  roomId: string,
  member: Parameters<typeof unreadMessagesQuery>[1],
  onCount: (count: number) => void,
) {
  let isStopped = false;
  let unwatch: (() => void) | undefined;
  const unread = new Set<string>();

  unreadMessagesQuery(roomId, member).then(
    (query) => {
      if (isStopped) return;
      unwatch = messageStore.watch(roomId, query, (changes) => {
        for (const { id, kind } of changes) {
          if (kind === "removed") unread.delete(id);
          else unread.add(id);
        }
        onCount(unread.size);
      });
    },
    // Without the read mark the count stays as it was.
    () => undefined,
  );

  return () => {
    isStopped = true;
    unwatch?.();
  };
}

/** The unread messages of the club's room. Counted anew with the focus: the room moves the read mark. */
export function useUnreadCount(club: Club): number {
  const user = useUser();
  const isFocused = useIsFocused();
  const [count, setCount] = useState(0);

  useEffect(() => {
    if (!club.chatRoom?.roomId || !user || !club.my?.isMyClub) return undefined;
    return checkNewMessage(club.chatRoom.roomId, user, setCount);
  }, [club, user, isFocused]);

  return club.my?.isMyClub ? count : 0;
}
