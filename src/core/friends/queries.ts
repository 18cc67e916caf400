import { queryOptions } from "@tanstack/react-query";

import { type ApiBody, apiClient } from "@/core/api/client";
import { ownInfoQuery } from "@/core/member/queries";
import { queryClient } from "@/core/query";

import { withDots } from "./dots";
import type { FriendRankingAnswer, Friends } from "./types";

/** Both lists in one entry: when either request fails, neither list changes. */
export const friendsQuery = (ownId: number) =>
  queryOptions({
    queryKey: ["friends", ownId],
    queryFn: async (): Promise<Friends> => {
      const ownInfo = ownInfoQuery(ownId);
      // A request that is under way may date from before the change that the caller just made.
      void queryClient.invalidateQueries({ queryKey: ownInfo.queryKey });
      const [info, ranking] = await Promise.all([
        queryClient.query(ownInfo),
        apiClient.post<ApiBody<FriendRankingAnswer>>("ranking/follow"),
      ]);
      return {
        dashboardValue: info.follow.following_list,
        rankingValue: withDots(ranking.data.ranking_list ?? []),
      };
    },
    retry: false,
  });
