import { queryOptions } from "@tanstack/react-query";

import { apiClient } from "@/core/api/client";
import { memberInfoQuery } from "@/core/member/queries";
import { useMutation } from "@/core/mutation";
import { QUERY_KEY, queryClient } from "@/core/query";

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

/** Tells the server that the user has looked at the friends tab, at every tap. */
export const useMarkFriendsSeen = () =>
  useMutation({ mutationFn: () => apiClient.post("follow/new"), queue: true, errorMessage: false });
