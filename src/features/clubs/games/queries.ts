/*
 * Describes the requests behind a club's games tab: the years to choose from, and the games page
 * by page. Keys contain the club and, for the games, the filters, so each combination is cached
 * separately.
 */
import { queryOptions } from "@tanstack/react-query";

import { apiClientV2 } from "@/core/api/client";
import { QUERY_KEY } from "@/core/query";
import { useInfiniteList } from "@/ui/lists/useInfiniteList";

import type { ClubGameType, ClubYears, GameScheduleItem } from "../types";

export const gameYearsQuery = (clubId: number) =>
  queryOptions({
    queryKey: QUERY_KEY.CLUB(clubId).GAMES.YEARS,
    // An answer of null becomes an empty list, which the tab treats as a club without years.
    queryFn: async () =>
      (await apiClientV2.get<ClubYears | null>(`clubs/${clubId}/games/years`)).data || [],
  });

interface GamesFilter {
  clubId: number;
  /** Nothing is requested without it. */
  year?: number;
  /** Both kinds without it. */
  type?: ClubGameType;
}

export function useClubGames({ clubId, year, type }: GamesFilter) {
  // The key holds null when no kind is chosen, while the request passes `type` on as undefined.
  return useInfiniteList<GameScheduleItem>({
    queryKey: QUERY_KEY.CLUB(clubId).GAMES.lists({ year, type: type ?? null }),
    // `signal` is handed to the request, so that it can be aborted when its result is no longer
    // wanted.
    getPage: async (page, signal) => {
      const { data } = await apiClientV2.get<GameScheduleItem[] | null>(`clubs/${clubId}/games`, {
        params: { page, year, type },
        signal,
      });
      // Anything but an array counts as a page without games.
      return Array.isArray(data) ? data : [];
    },
    idOf: (game) => game.id,
    enabled: year !== undefined,
  });
}
