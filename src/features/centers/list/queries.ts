/*
 * Requests centre lists and the phone's position. Nearby and region lists share fetchCenters but
 * are cached under different keys, both carrying the turn of the tap that asked.
 */
import { queryOptions } from "@tanstack/react-query";

import { apiClient } from "@/core/api/client";
import { useMutation } from "@/core/mutation";
import { getLocation } from "@/core/utils/position";
import type { Id } from "@/core/wire";

import type { CenterListAnswer, CenterListRequest } from "./types";

/**
 * Turns null or missing parts of the answer into empty ones, so callers can read rows, manages and
 * dong without checks.
 */
export async function fetchCenters(request: CenterListRequest, signal: AbortSignal) {
  const answer = await apiClient.post<CenterListAnswer, CenterListRequest>("center/list", request, {
    signal,
  });
  return {
    rows: answer.data ?? [],
    manages: answer.manage ?? [],
    dong: answer.myPosition?.dong ?? "",
  };
}

/** Fetched once for each `turn`, which counts the taps that reload the list. */
export const nearbyQuery = (request: CenterListRequest, turn: number, memberId?: Id) =>
  queryOptions({
    queryKey: ["center-list", "nearby", request, turn, memberId],
    // The member and the sorting travel with the answer: useNearby compares them to decide whether
    // to replace the managed centres, and whether they belong to the current member.
    queryFn: async ({ signal }) => ({
      ...(await fetchCenters(request, signal)),
      memberId,
      isSorted: request.sort !== "",
    }),
    staleTime: Infinity,
    refetchOnWindowFocus: false,
    refetchOnReconnect: false,
    gcTime: 0,
  });

/**
 * The filter isn't part of the key. That works because load gives each new region filter a higher
 * turn.
 */
export const regionKey = (turn: number) => ["center-list", "region", turn];

/** The tab itself says that there is no position. */
export const useLocate = () => useMutation({ mutationFn: getLocation, errorMessage: false });
