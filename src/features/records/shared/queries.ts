import { apiClient } from "@/core/api/client";
import { useFriends } from "@/core/friends/ContextStore";
import { fetchMemberInfo, memberInfoQuery } from "@/core/member/queries";
import { useMutation } from "@/core/mutation";
import { QUERY_KEY, queryClient } from "@/core/query";
import { flash } from "@/core/utils/flash";
import type { Flag } from "@/core/wire";

import type { FollowChange } from "../types";

/** The lists of friends load once, and a member may stand in several of them. */
function markInFriendLists(member_idx: string, is_follow: Flag): void {
  const mark = (value: unknown): unknown => {
    if (Array.isArray(value)) return value.map(mark);
    if (typeof value !== "object" || value === null) return value;
    if ("member_idx" in value)
      return value.member_idx === member_idx ? { ...value, is_follow } : value;
    return Object.fromEntries(Object.entries(value).map(([name, list]) => [name, mark(list)]));
  };
  queryClient.setQueriesData({ queryKey: QUERY_KEY.FOLLOWS }, mark);
}

/** Follows ("T") or unfollows ("F") a member. `onChange` runs even if the button is gone by then. */
export function useFollow(
  { member_idx }: { member_idx: string },
  onChange?: (is_follow: Flag) => void,
) {
  const { fetchFriends } = useFriends();
  return useMutation<unknown, Flag>({
    look: async (is_follow) => async () => {
      const { member } = await fetchMemberInfo({ ot_mb_idx: Number(member_idx) });
      return member.is_follow === is_follow || undefined;
    },
    mutationFn: (is_follow) =>
      apiClient.post<unknown, FollowChange>("follow/update", { ot_mb_idx: member_idx, is_follow }),
    // Also refetches the user's own profile, which lists whom they follow.
    reload: () => void fetchFriends(),
    onSuccess(_, is_follow) {
      flash(is_follow === "T" ? "팔로우 했습니다." : "팔로우를 취소했습니다.");
      queryClient.setQueryData(
        memberInfoQuery(Number(member_idx)).queryKey,
        (info) => info && { ...info, member: { ...info.member, is_follow } },
      );
      markInFriendLists(member_idx, is_follow);
      onChange?.(is_follow);
    },
  });
}
