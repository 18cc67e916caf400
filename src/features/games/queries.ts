import { queryOptions } from "@tanstack/react-query";

import { apiClientV2 } from "@/core/api/client";
import { QUERY_KEY } from "@/core/query";
import type { GameSchedule } from "@/features/clubs/types";

export const gameQuery = (clubId: number, gameId: number) =>
  queryOptions({
    queryKey: QUERY_KEY.CLUB(clubId).GAME(gameId).ROOT,
    queryFn: async () =>
      (await apiClientV2.get<GameSchedule>(`clubs/${clubId}/games/${gameId}`)).data,
  });
