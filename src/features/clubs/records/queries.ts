/*
 * Loads what the leaderboard needs: the years to choose from and the pages of rows for one filter.
 * Both are cached under the club's `RECORDS` keys.
 */
import { queryOptions } from "@tanstack/react-query";

import { apiClientV2 } from "@/core/api/client";
import { QUERY_KEY, queryClient } from "@/core/query";
import { useInfiniteList } from "@/ui/lists/useInfiniteList";

import type { ClubYears } from "../types";
import type { ClubRecordOrder, ClubRecordRow } from "./types";

export const recordYearsQuery = (clubId: number) =>
  queryOptions({
    queryKey: QUERY_KEY.CLUB(clubId).RECORDS.YEARS,
    // A null answer becomes an empty list. The server's order matters, as the leaderboard starts
    // with the first year.
    queryFn: async () =>
      (await apiClientV2.get<ClubYears | null>(`clubs/${clubId}/records/years`)).data || [],
  });

interface RecordsFilter {
  clubId: number;
  /** "YYYY-MM" */
  startedAt?: string;
  /**
   * Missing together with `startedAt` when no year is known.
   */
  endedAt?: string;
  /** All time, whatever the months. */
  isTotal: boolean;
  orderBy: ClubRecordOrder;
}

export function useClubRecords({ clubId, ...filter }: RecordsFilter) {
  // The same object goes into the key and the request, so each combination of filters has a list
  // of its own. `clubId` is left out because the key and the path already carry it.
  const params = { ...filter, limit: 20 };
  return useInfiniteList<ClubRecordRow>({
    queryKey: QUERY_KEY.CLUB(clubId).RECORDS.lists(params),
    getPage: async (page, signal) => {
      const { data } = await apiClientV2.get<(ClubRecordRow | null)[] | null>(
        `clubs/${clubId}/records`,
        { params: { page, ...params }, signal },
      );
      // Null entries are dropped here, so the rows can be read without checks.
      return Array.isArray(data) ? data.filter((row) => row !== null) : [];
    },
    idOf: (row) => row.clubMemberId,
  });
}

/** The rows of every filter, and the years. */
export const invalidateClubRecords = (clubId: number) =>
  queryClient.invalidateQueries({ queryKey: QUERY_KEY.CLUB(clubId).RECORDS.all });
