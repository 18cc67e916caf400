/*
 * Reads the list of clubs page by page, and the name of the place at a position.
 */
import { queryOptions } from "@tanstack/react-query";

import { apiClientV2 } from "@/core/api/client";
import { QUERY_KEY } from "@/core/query";
import { useInfiniteList } from "@/ui/lists/useInfiniteList";

import type { ClubFilter, ClubListRow } from "./types";

export function useClubs(filter: ClubFilter & { type: "all" }) {
  return useInfiniteList<ClubListRow>({
    queryKey: QUERY_KEY.CLUBS.lists(filter),
    getPage: async (page, signal) => {
      const { data } = await apiClientV2.get<ClubListRow[] | null>("clubs", {
        params: { ...filter, page },
        signal,
      });
      // Null, or an answer that is no list, counts as an empty page.
      return Array.isArray(data) ? data : [];
    },
    idOf: (club) => club.id,
  });
}

/**
 * Both coordinates are in the key, so another position asks for its own name. The comparison is
 * with undefined, so a coordinate of 0 still counts.
 */
export const placeNameQuery = ({ latitude, longitude }: ClubFilter) =>
  queryOptions({
    queryKey: ["location", latitude, longitude],
    queryFn: async () => {
      const { data } = await apiClientV2.get<unknown>("members/geocode/reverse", {
        params: { latitude, longitude },
      });
      // Query data must not be undefined, so an answer that is no text becomes an empty string.
      return typeof data === "string" ? data : "";
    },
    enabled: latitude !== undefined && longitude !== undefined,
  });
