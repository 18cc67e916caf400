import { queryOptions } from "@tanstack/react-query";

import { apiClient } from "@/core/api/client";
import { useMutation } from "@/core/mutation";

import { fetchGameDetail, gameIds, invalidateGames } from "../queries";
import type { recordOf } from "./entries";

/** The meetup as it is at the opening: nothing fetches it again while scores are typed. */
export const scoreSheetQuery = (clubId: number, gameId: number) =>
  queryOptions({
    queryKey: ["meetups", "scores", clubId, gameId],
    queryFn: () => fetchGameDetail(clubId, gameId),
    staleTime: Infinity,
    refetchOnMount: "always",
    gcTime: 0,
  });

export const useSaveScores = (clubId: number, gameId: number) =>
  useMutation({
    mutationFn: (record: ReturnType<typeof recordOf>) =>
      apiClient.post("game/record/insert", {
        ...gameIds(clubId, gameId),
        input_type: "M",
        is_complete: "T",
        record,
      }),
    once: true,
    onSuccess: () => invalidateGames(clubId),
  });
