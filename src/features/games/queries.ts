/*
 * Describes how a single game and the signed-in member's record of it are fetched and cached. The
 * record's key extends the game's, so invalidating the game's key by prefix reaches both.
 */
import { queryOptions } from "@tanstack/react-query";

import { apiClientV2 } from "@/core/api/client";
import { QUERY_KEY } from "@/core/query";
import type { GameSchedule } from "@/features/clubs/types";

import type { MyGameRecord } from "./own/types";

export const gameQuery = (clubId: number, gameId: number) =>
  queryOptions({
    queryKey: QUERY_KEY.CLUB(clubId).GAME(gameId).ROOT,
    queryFn: async () =>
      (await apiClientV2.get<GameSchedule>(`clubs/${clubId}/games/${gameId}`)).data,
  });

/** The member's own scores of a game; null for who has no lane in it. */
export const myRecordQuery = (clubId: number, gameId: number) =>
  queryOptions({
    queryKey: [...QUERY_KEY.CLUB(clubId).GAME(gameId).ROOT, "my-record"],
    // An empty body becomes null too: a query function may not resolve to undefined, and the save
    // of the own scores tests for a missing record.
    queryFn: async () =>
      (await apiClientV2.get<MyGameRecord | null>(`clubs/${clubId}/games/${gameId}/my-record`))
        .data || null,
  });
