import { queryOptions } from "@tanstack/react-query";

import { apiClientV2 } from "@/core/api/client";
import { QUERY_KEY, queryClient } from "@/core/query";

import type { GameIds } from "../types";
import type { GameRecordRow, RecordSort } from "./types";

export const gameRecordsQuery = ({ clubId, gameId }: GameIds, sort: RecordSort) =>
  queryOptions({
    queryKey: QUERY_KEY.CLUB(clubId).GAME(gameId).RECORDS(sort),
    queryFn: async () => {
      const path = `clubs/${clubId}/games/${gameId}/records`;
      return (await apiClientV2.get<GameRecordRow[] | null>(path, { params: { sort } })).data || [];
    },
    // Scores change by the minute: a list that has left the screen is never drawn again.
    gcTime: 0,
  });

/** Asks the server to drop its copy of a game's records. Nothing waits for it, and a failure is ignored. */
function removeRecordsCache({ clubId, gameId }: GameIds): void {
  apiClientV2
    .delete(`clubs/${clubId}/cache/records`, { params: { gameId } })
    .catch(() => undefined);
}

/** Fetches the scoreboard and the ranks again. */
export function refreshScoreboard(ids: GameIds): Promise<unknown> {
  const { RECORDS_ALL, RANKS } = QUERY_KEY.CLUB(ids.clubId).GAME(ids.gameId);
  removeRecordsCache(ids);
  return Promise.all(
    [RECORDS_ALL, RANKS].map((queryKey) => queryClient.invalidateQueries({ queryKey })),
  );
}
