import { useIsFocused } from "@react-navigation/native";
import { useEffect, useEffectEvent, useRef, useState } from "react";

import { useAppSelector } from "@/core/store/store";
import { useForeground } from "@/core/useForeground";

import { fetchNotices, markNoticeShown } from "../queries";
import type { CenterResult, ClubResult } from "../types";

type Notice = ClubResult | CenterResult;

/**
 * Each notice is handed over as soon as it is marked: the server will not send it again. One that can't be
 * marked is told all the same: better twice than never.
 */
async function collectNotices(hold: (notice: Notice) => void) {
  const { data, center_data } = await fetchNotices();
  for (const notice of [data, center_data]) {
    if (!notice?.pm_idx) continue;
    await markNoticeShown(notice.pm_idx).catch(() => undefined);
    hold(notice);
  }
}

/**
 * The results that wait for the member, one after the other. They are asked for with the home tab in
 * view, where they can be shown: at first, after each change of the unread notifications, and after a
 * notice was closed, as the server gives only one of a kind at a time.
 */
export function useNotices() {
  const isFocused = useIsFocused();
  const unread = useAppSelector((state) => state.push.count);
  const [held, setHeld] = useState<Notice[]>([]);
  const [closedCount, setClosedCount] = useState(0);
  const occasion = `${unread} ${closedCount}`;
  const askedAt = useRef<string>(undefined);

  function ask() {
    if (askedAt.current === occasion) return;
    askedAt.current = occasion;
    collectNotices((notice) =>
      // Two requests that overlap may bring the same notice.
      setHeld((all) =>
        all.some(({ pm_idx }) => pm_idx === notice.pm_idx) ? all : [...all, notice],
      ),
    ).catch(() => {
      // Asked again when the tab or the app comes back.
      askedAt.current = undefined;
    });
  }

  const onOccasion = useEffectEvent(ask);
  useEffect(() => {
    if (isFocused) onOccasion();
  }, [isFocused, occasion]);
  useForeground(ask);

  return {
    notice: isFocused ? held[closedCount] : undefined,
    close: () => setClosedCount(closedCount + 1),
  };
}
