import { queryOptions } from "@tanstack/react-query";

import { apiClient } from "@/core/api/client";
import { useMutation } from "@/core/mutation";

import { fetchGameDetail, gameIds, invalidateGames } from "../queries";
import type { MeetupGame } from "../types";
import { type Entries, recordOf } from "./entries";

/** The meetup as it is at the opening: nothing fetches it again while scores are typed. */
export const scoreSheetQuery = (clubId: number, gameId: number) =>
  queryOptions({
    queryKey: ["meetups", "scores", clubId, gameId],
    queryFn: () => fetchGameDetail(clubId, gameId),
    staleTime: Infinity,
    refetchOnMount: "always",
    gcTime: 0,
  });

/** A save replaces every score, so those that were not touched are read again just before it. */
export const useSaveScores = (clubId: number, gameId: number, games: MeetupGame[]) =>
  useMutation({
    async mutationFn(entries: Entries) {
      const current = await fetchGameDetail(clubId, gameId);
      return apiClient.post("game/record/insert", {
        ...gameIds(clubId, gameId),
        input_type: "M",
        is_complete: "T",
        record: recordOf(games, entries, current.aGames),
      });
    },
    once: true,
    onSuccess: () => invalidateGames(clubId),
  });
