import { useState } from "react";

import { useMissionSocket } from "../shared/useMissionSocket";
import type { LiveRows } from "./rules";

/** Collects the club rows that a socket of its own brings. After a lost connection it calls `refetch`. */
export function useLiveRows(missionId: number, refetch: () => void): LiveRows {
  const [live, setLive] = useState<LiveRows>(new Map());

  useMissionSocket(missionId, {
    onVoteClub: (rows) => {
      if (!rows?.length) return;
      const sent = rows.map((row) => [row.clubId, row] as const);
      setLive((known) => new Map([...known, ...sent]));
    },
    onReconnect: () => {
      setLive(new Map());
      refetch();
    },
  });

  return live;
}
