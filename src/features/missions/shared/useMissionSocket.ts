import { useEffect, useEffectEvent } from "react";

import { config } from "@/core/config";
import { openSocket } from "@/platform/socket";

import type { MissionMessages, WatchMissionMessage } from "../types";

interface Listeners {
  onViews?: (message: MissionMessages["missionViews"]) => void;
  onVoteClub?: (message: MissionMessages["voteClub"]) => void;
  /** The connection is back after a loss; what was sent meanwhile is gone. */
  onReconnect?: () => void;
}

/** A `MissionSocket` of the component's own, which watches one mission for as long as it is shown. */
export function useMissionSocket(missionId: number, listeners: Listeners = {}): void {
  const getListeners = useEffectEvent(() => listeners);

  useEffect(() => {
    const { host } = config.missionSocket;
    if (!host) return;
    const socket = openSocket(`${host.replace(/\/$/, "")}/missions`);
    let hasMissedMessages = false;

    socket.on("connect", () => {
      socket.emit("watchMission", { missionId } satisfies WatchMissionMessage);
      if (hasMissedMessages) getListeners().onReconnect?.();
    });
    for (const loss of ["disconnect", "connect_error"])
      socket.on(loss, () => (hasMissedMessages = true));
    socket.on("missionViews", (message: MissionMessages["missionViews"]) =>
      getListeners().onViews?.(message),
    );
    socket.on("voteClub", (message: MissionMessages["voteClub"]) =>
      getListeners().onVoteClub?.(message),
    );
    return socket.close;
  }, [missionId]);
}
