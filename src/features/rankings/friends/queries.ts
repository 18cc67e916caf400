import { queryOptions, useQuery } from "@tanstack/react-query";

import { useFriends } from "@/core/friends/ContextStore";
import { QUERY_KEY, queryClient } from "@/core/query";

import { fetchFollowList } from "../queries";
import { pickRecommends } from "../shared/recommends";
import type { Friend } from "../types";

/** A page loads when it is made and when it is pulled, and keeps nothing for the next one. */
const loadedByPage = { gcTime: 0, refetchOnWindowFocus: false, refetchOnReconnect: false };

/** Refreshes the friends context, which holds the rows; its data says whether that worked. */
export function useFriendsRefresh(memberId: number) {
  const { fetchFriends } = useFriends();
  return useQuery({
    queryKey: [...QUERY_KEY.RANKINGS, "friends", memberId],
    queryFn: async () => (await fetchFriends()) !== undefined,
    ...loadedByPage,
  });
}

export const recommendsQuery = (memberId: number) =>
  queryOptions({
    queryKey: [...QUERY_KEY.FOLLOWS, "recommends", memberId],
    queryFn: async () => pickRecommends(await fetchFollowList()),
    ...loadedByPage,
  });

export function replaceRecommend(memberId: number, updated: Friend): void {
  queryClient.setQueryData(recommendsQuery(memberId).queryKey, (friends) =>
    friends?.map((friend) => (friend.member_idx === updated.member_idx ? updated : friend)),
  );
}
