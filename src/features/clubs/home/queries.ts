import { queryOptions } from "@tanstack/react-query";

import { apiClientV2 } from "@/core/api/client";

import type { Honor, LastGame, LastGameRankRow, LastGameRankType } from "./types";

export const lastGameQuery = (clubId: number) =>
  queryOptions({
    queryKey: ["club", clubId, "games", "last"],
    queryFn: async () => {
      const { data } = await apiClientV2.get<LastGame | null>(`clubs/${clubId}/games/last`);
      return data?.id ? data : null;
    },
  });

export const lastRanksQuery = (
  clubId: number,
  params: { gameId: number; type: LastGameRankType },
) =>
  queryOptions({
    queryKey: ["club", clubId, "ranks", "last", params],
    queryFn: async () =>
      (await apiClientV2.get<LastGameRankRow[] | null>(`clubs/${clubId}/ranks/last`, { params }))
        .data || [],
  });

export const honorsQuery = (clubId: number) =>
  queryOptions({
    queryKey: ["club", clubId, "honors"],
    queryFn: async () =>
      (await apiClientV2.get<Honor[] | null>(`clubs/${clubId}/honors`, { params: { limit: 3 } }))
        .data || [],
  });
