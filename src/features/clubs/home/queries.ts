/*
 * Defines the requests for the last game, its ranks and the hall of fame. Their keys start with
 * the club's root key, so invalidating that root reaches them all.
 */
import { queryOptions } from "@tanstack/react-query";

import { apiClientV2 } from "@/core/api/client";
import { QUERY_KEY } from "@/core/query";

import type { Honor, LastGame, LastGameRankRow, LastGameRankType } from "./types";

export const lastGameQuery = (clubId: number) =>
  queryOptions({
    queryKey: [...QUERY_KEY.CLUB(clubId).ROOT, "last-game"],
    queryFn: async () => {
      const { data } = await apiClientV2.get<LastGame | null>(`clubs/${clubId}/games/last`);
      // An answer without an id counts as no game. It has to be null, since TanStack Query does
      // not accept undefined as data.
      return data?.id ? data : null;
    },
  });

export const lastRanksQuery = (
  clubId: number,
  params: { gameId: number; type: LastGameRankType },
) =>
  queryOptions({
    queryKey: [...QUERY_KEY.CLUB(clubId).ROOT, "last-ranks", params],
    // An empty answer becomes an empty list, so callers can map it directly.
    queryFn: async () =>
      (await apiClientV2.get<LastGameRankRow[] | null>(`clubs/${clubId}/ranks/last`, { params }))
        .data || [],
  });

export const honorsQuery = (clubId: number) =>
  queryOptions({
    queryKey: [...QUERY_KEY.CLUB(clubId).ROOT, "honors"],
    queryFn: async () =>
      (await apiClientV2.get<Honor[] | null>(`clubs/${clubId}/honors`, { params: { limit: 3 } }))
        .data || [],
  });
