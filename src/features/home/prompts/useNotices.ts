import { useIsFocused } from "@react-navigation/native";
import { useEffect, useRef, useState } from "react";

import type { AuthUser } from "@/core/session/types";

import { fetchNotices, markNoticeShown } from "../queries";
import type { CenterResult, ClubResult } from "../types";

type Notice = ClubResult | CenterResult;

/** Each notice is handed over as soon as it is marked: the server will not send it again. */
async function collectNotices(hold: (notice: Notice) => void) {
  const { data, center_data } = await fetchNotices();
  for (const notice of [data, center_data]) {
    if (!notice?.pm_idx) continue;
    await markNoticeShown(notice.pm_idx);
    hold(notice);
  }
}

/**
 * The results that wait for the member, one after the other. They are asked for whenever the user
 * record has changed, but only with the home tab in view, where they can be shown.
 */
export function useNotices(user: AuthUser) {
  const isFocused = useIsFocused();
  const [held, setHeld] = useState<Notice[]>([]);
  const [closedCount, setClosedCount] = useState(0);
  const record = JSON.stringify(user);
  const askedFor = useRef("");

  useEffect(() => {
    if (!isFocused || askedFor.current === record) return;
    askedFor.current = record;
    // Two requests that overlap may bring the same notice.
    collectNotices((notice) =>
      setHeld((all) =>
        all.some(({ pm_idx }) => pm_idx === notice.pm_idx) ? all : [...all, notice],
      ),
    ).catch(() => undefined);
  }, [isFocused, record]);

  return {
    notice: isFocused ? held[closedCount] : undefined,
    close: () => setClosedCount(closedCount + 1),
  };
}
