/*
 * Loads, searches and changes friend data. The lists are fetched under one query key and
 * afterwards edited in the cache through `changeFriendLists` instead of being fetched again.
 * Favourites and the permission to be followed go out as mutations, and each gives a `look` that
 * reads the server again to see whether the wanted flag is already there.
 */
import { queryOptions } from "@tanstack/react-query";

import { type ApiBody, apiClient } from "@/core/api/client";
import { useFriends } from "@/core/friends/ContextStore";
import { fetchMemberInfo, ownInfoQuery } from "@/core/member/queries";
import type { MemberInfo } from "@/core/member/types";
import { patchQueries } from "@/core/createMutation";
import { useMutation } from "@/core/mutation";
import { QUERY_KEY, queryClient } from "@/core/query";
import { flash } from "@/core/utils/flash";
import type { Flag } from "@/core/wire";
import { fetchFollowList, normalizeFriends } from "@/features/rankings/queries";
import { pickRecommends } from "@/features/rankings/shared/recommends";
import type { Friend, FriendAnswer } from "@/features/rankings/types";
import type { FollowChange } from "@/features/records/types";

import type { FriendLists } from "./lists";
import type { FollowConsent, FriendSearch } from "./types";

/** Loaded once each time the screen opens: a refetch would drop unfollowed rows and reshuffle. */
export const friendListsQuery = queryOptions({
  queryKey: [...QUERY_KEY.FOLLOWS, "lists"],
  // Entries of `following` are marked "T" here because the cards and the tab's count read that
  // flag. The strip's picks are made here too, so they stay the same while the lists are cached.
  queryFn: async (): Promise<FriendLists> => {
    const lists = await fetchFollowList();
    return {
      ...lists,
      following: lists.following.map((friend) => ({ ...friend, is_follow: "T" })),
      randomRecommends: pickRecommends(lists),
    };
  },
  staleTime: Infinity,
  gcTime: 0,
  structuralSharing: false,
});

/**
 * Without cached lists this does nothing, since `setQueryData` ignores an undefined result.
 * `change` has to return new objects and leave the old ones alone: redraws depend on changed
 * references.
 */
export function changeFriendLists(change: (lists: FriendLists) => FriendLists): void {
  queryClient.setQueryData(friendListsQuery.queryKey, (lists) => lists && change(lists));
}

export function useFavorite(friend: Friend, onChange?: (updated: Friend) => void) {
  const { fetchFriends } = useFriends();
  return useMutation<unknown, Flag>({
    look: async (is_favorite) => async () => {
      const { following } = await fetchFollowList();
      const listed = following.find(({ member_idx }) => member_idx === friend.member_idx);
      // Gives true on a match and undefined, not false, when the flags differ or the member is not
      // in the list.
      return listed?.is_favorite === is_favorite || undefined;
    },
    mutationFn: (is_favorite) =>
      apiClient.post<unknown, FollowChange>("follow/update", {
        ot_mb_idx: friend.member_idx,
        is_favorite,
      }),
    onSuccess(_, is_favorite) {
      // The list on screen is updated first; the shared friends are then fetched again without
      // holding up the mutation.
      onChange?.({ ...friend, is_favorite });
      void fetchFriends();
    },
  });
}

/**
 * The answer's list may be null, so it goes through `normalizeFriends` before anyone reads it as
 * an array.
 */
async function searchFriends(keyword: string): Promise<Friend[]> {
  type Answer = ApiBody<FriendAnswer[] | null>;
  const { data } = await apiClient.post<Answer, FriendSearch>("follow/search", { keyword });
  return normalizeFriends(data);
}

export const useSearchFriends = () =>
  useMutation({ mutationFn: searchFriends, keyOf: (keyword) => keyword });

/**
 * `ownId` has to be the id the settings screen reads with, or the optimistic patch misses the
 * entry on display.
 */
export function useSetFollowable(ownId: number) {
  return useMutation<unknown, Flag>({
    look: async (is_followable) => async () =>
      (await fetchMemberInfo()).member.is_followable === is_followable || undefined,
    mutationFn: (is_followable) =>
      apiClient.post<unknown, FollowConsent>("my/follow/update", { is_followable }),
    queue: true,
    // Both levels are copied, so the other member fields survive and React Query sees a new
    // object.
    optimistic: (is_followable) =>
      patchQueries<MemberInfo>(ownInfoQuery(ownId).queryKey, (info) => ({
        ...info,
        member: { ...info.member, is_followable },
      })),
    onSuccess: (_, is_followable) =>
      flash(is_followable === "T" ? "팔로우를 허용했습니다." : "팔로우를 거부했습니다."),
  });
}
