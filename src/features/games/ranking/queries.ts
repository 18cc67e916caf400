/*
 * Fetches the summary and the rows of a game's ranking. Both keys start with the game's `RANKS`
 * key, so a prefix invalidation of it refreshes the summary and each view together.
 */
import { queryOptions } from "@tanstack/react-query";

import { apiClientV2 } from "@/core/api/client";
import { QUERY_KEY } from "@/core/query";

import type { GameIds } from "../types";
import type { GameRankRow, GameRankSummary, GameRankType } from "./types";

export const rankSummaryQuery = ({ clubId, gameId }: GameIds) =>
  queryOptions({
    queryKey: [...QUERY_KEY.CLUB(clubId).GAME(gameId).RANKS, "summary"],
    queryFn: async () => {
      const path = `/clubs/${clubId}/games/${gameId}/ranks/summary`;
      return (await apiClientV2.get<GameRankSummary | null>(path, { params: { type: "sum" } }))
        .data;
    },
  });

/**
 * The type is part of the key, so each view has its own cache entry.
 */
export const ranksQuery = ({ clubId, gameId }: GameIds, type: GameRankType) =>
  queryOptions({
    queryKey: [...QUERY_KEY.CLUB(clubId).GAME(gameId).RANKS, { type }],
    queryFn: async () => {
      const path = `/clubs/${clubId}/games/${gameId}/ranks`;
      // A null body becomes an empty list, which the page draws as no rows.
      return (await apiClientV2.get<GameRankRow[] | null>(path, { params: { type } })).data || [];
    },
  });
