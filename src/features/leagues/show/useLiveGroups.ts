import { useEffect, useState, useSyncExternalStore } from "react";
import { AppState } from "react-native";

import { useUser } from "@/core/session/useAuth";
import { createSignal } from "@/core/utils/signal";

import { fetchGroups, streamGroups } from "./queries";
import { readGroups } from "./rules";

/** A competition's groups, kept current while the app is in front; null when they are hidden. */
export function useLiveGroups(leagueId: number) {
  const user = useUser();
  // Kept as text, so that a message that repeats the list causes no redraw.
  const [latest] = useState(() => createSignal(""));

  useEffect(() => {
    const controller = new AbortController();
    fetchGroups(leagueId, controller.signal).then(
      // What the stream has said meanwhile is newer.
      (groups) => latest.get() || latest.set(JSON.stringify(groups ?? [])),
      () => {},
    );
    return () => controller.abort();
  }, [leagueId, latest]);

  useEffect(() => {
    const open = () =>
      streamGroups(leagueId, user?.member_idx ?? "", (data) => {
        if (readGroups(data) !== undefined) latest.set(data);
      });
    let close = AppState.currentState === "background" ? undefined : open();
    const subscription = AppState.addEventListener("change", (state) => {
      close?.();
      close = state === "active" ? open() : undefined;
    });
    return () => {
      subscription.remove();
      close?.();
    };
  }, [leagueId, user, latest]);

  const groups = readGroups(useSyncExternalStore(latest.subscribe, latest.get));
  return groups === null ? null : (groups ?? []).filter((group) => group !== null);
}
