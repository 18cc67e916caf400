import { queryOptions } from "@tanstack/react-query";

import { apiClient } from "@/core/api/client";
import { useFriends } from "@/core/friends/ContextStore";
import { memberInfoQuery } from "@/core/member/queries";
import type { ShownMember } from "@/core/member/types";
import { useMutation } from "@/core/mutation";
import { QUERY_KEY, queryClient } from "@/core/query";
import { flash } from "@/core/utils/flash";
import type { Flag } from "@/core/wire";

import { MY_QUERY_KEYS } from "../queries";

/**
 * The profile on a member's page. It is refetched at every opening but turns stale only by an
 * invalidation, so that the clubs section can show its placeholder for real changes alone.
 */
export const pageProfileQuery = (memberId: number) =>
  queryOptions({ ...memberInfoQuery(memberId), staleTime: Infinity, refetchOnMount: "always" });

/** Refetches what a member's page shows, except the centres. Each promise rejects on a failure. */
export const refetchMemberPage = (memberId: number) =>
  [MY_QUERY_KEYS.all, QUERY_KEY.RECORDS.SUMMARY(memberId)].map((queryKey) =>
    queryClient.invalidateQueries({ queryKey }, { throwOnError: true }),
  );

/** Follows ("T") or unfollows ("F") a member. */
export function useFollow({ member_idx }: ShownMember) {
  const { fetchFriends } = useFriends();
  return useMutation({
    mutationFn: (is_follow: Flag) =>
      apiClient.post("follow/update", { ot_mb_idx: member_idx, is_follow }),
    onSuccess(_, is_follow) {
      flash(is_follow === "T" ? "팔로우 했습니다." : "팔로우를 취소했습니다.");
      queryClient.setQueryData(
        memberInfoQuery(Number(member_idx)).queryKey,
        (info) => info && { ...info, member: { ...info.member, is_follow } },
      );
      // Also refetches the user's own profile, which lists whom they follow.
      void fetchFriends();
    },
  });
}

/** Tells the server that the user has looked at the friends tab, at every tap. */
export const useMarkFriendsSeen = () =>
  useMutation({ mutationFn: () => apiClient.post("follow/new"), queue: true, errorMessage: false });
