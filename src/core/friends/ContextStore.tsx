import { useQuery } from "@tanstack/react-query";
import { createContext, type ReactNode, useContext, useSyncExternalStore } from "react";

import { queryClient } from "@/core/query";
import { useUser } from "@/core/session/useAuth";
import { waitingScreens } from "@/core/session/waitingScreens";
import { store } from "@/core/store/store";

import { friendsQuery } from "./queries";
import type { Friends } from "./types";

export interface FriendsState extends Friends {
  /** Reloads both lists and returns them. After a failure they stay as they are, and it returns nothing. */
  fetchFriends: () => Promise<Friends | undefined>;
}

const noFriends: Friends = { rankingValue: [], dashboardValue: [] };

export const ContextStore = createContext<{ friends: FriendsState }>({
  friends: { ...noFriends, fetchFriends: async () => undefined },
});

/** For the member of the moment: a caller may hold it since before the sign-in. */
async function fetchFriends(): Promise<Friends | undefined> {
  const ownId = Number(store.getState().auth.user?.member_idx ?? 0);
  return queryClient.query({ ...friendsQuery(ownId), staleTime: 0 }).catch(() => undefined);
}

/** Keeps the member's friends for the screens that rank them and those that follow and unfollow. */
export function ContextStoreProvider({ children }: { children: ReactNode }) {
  const waiting = useSyncExternalStore(waitingScreens.subscribe, waitingScreens.get);
  const ownId = Number(useUser()?.member_idx ?? waiting?.memberId ?? 0);
  // Only `fetchFriends` loads the lists.
  const { data: friends = noFriends } = useQuery({ ...friendsQuery(ownId), enabled: false });

  return <ContextStore value={{ friends: { ...friends, fetchFriends } }}>{children}</ContextStore>;
}

export function useFriends(): FriendsState {
  return useContext(ContextStore).friends;
}
