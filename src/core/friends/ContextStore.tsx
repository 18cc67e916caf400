import { createContext, type ReactNode, useContext, useState } from "react";

import { type ApiBody, apiClient } from "@/core/api/client";
import { useUser } from "@/core/session/useAuth";

import { withDots } from "./dots";

/** A row of the friends ranking; the member's own is among them. */
export interface FriendRank {
  member_idx: string;
  nick_name: string;
  member_name: string;
  picture: string;
  tier: string;
  average: number | string | null;
  game_count: number;
  /** Empty or 0 for a member without a rank. */
  ranking: number | string | null;
  /** Places gained since the last ranking; null for a new entry. */
  rankingInc: number | null;
  is_me: "T" | "F";
  /** Place on the chart, 0 to 100. */
  dot: number;
}

/** A member whom the member follows. */
export interface Following {
  member_idx: string;
  nick_name: string;
  member_name: string;
  picture: string;
  /** The last game; both may be empty. */
  game_date: string | null;
  game_number: number | string | null;
  average: number | string | null;
}

interface Friends {
  rankingValue: FriendRank[];
  dashboardValue: Following[];
}

export interface FriendsState extends Friends {
  /** Reloads both lists and gives them; gives nothing, and keeps the lists as they are, when that fails. */
  fetchFriends: () => Promise<Friends | undefined>;
}

const nobody: Friends = { rankingValue: [], dashboardValue: [] };

export const ContextStore = createContext<{ friends: FriendsState }>({
  friends: { ...nobody, fetchFriends: async () => undefined },
});

async function loadFriends(): Promise<Friends> {
  const [info, ranking] = await Promise.all([
    apiClient.post<ApiBody<{ follow?: { following_list?: Following[] } }>>("my/info"),
    apiClient.post<ApiBody<{ ranking_list?: Omit<FriendRank, "dot">[] }>>("ranking/follow"),
  ]);
  return {
    dashboardValue: info.data.follow?.following_list ?? [],
    rankingValue: withDots(ranking.data.ranking_list ?? []),
  };
}

/** Keeps the member's friends for the screens that rank them and those that follow and unfollow. */
export function ContextStoreProvider({ children }: { children: ReactNode }) {
  const member = useUser()?.member_idx;
  const [loaded, setLoaded] = useState({ member, friends: nobody });
  const friends = loaded.member === member ? loaded.friends : nobody;

  async function fetchFriends() {
    try {
      const fresh = await loadFriends();
      setLoaded({ member, friends: fresh });
      return fresh;
    } catch {
      return undefined;
    }
  }

  return <ContextStore value={{ friends: { ...friends, fetchFriends } }}>{children}</ContextStore>;
}

export function useFriends(): FriendsState {
  return useContext(ContextStore).friends;
}
