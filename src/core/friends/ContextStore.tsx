import { useQuery } from "@tanstack/react-query";
import { createContext, type ReactNode, useContext } from "react";

import { useUser } from "@/core/session/useAuth";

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

/** Keeps the member's friends for the screens that rank them and those that follow and unfollow. */
export function ContextStoreProvider({ children }: { children: ReactNode }) {
  const ownId = Number(useUser()?.member_idx ?? 0);
  // Only `fetchFriends` loads the lists.
  const { data: friends = noFriends, refetch } = useQuery({
    ...friendsQuery(ownId),
    enabled: false,
  });

  async function fetchFriends() {
    const result = await refetch();
    return result.isError ? undefined : result.data;
  }

  return <ContextStore value={{ friends: { ...friends, fetchFriends } }}>{children}</ContextStore>;
}

export function useFriends(): FriendsState {
  return useContext(ContextStore).friends;
}
