/*
 * Fetches what the centre picker shows: a keyword search as a plain call that passes a null answer
 * on, and regions as cached queries that turn null into an empty list.
 */
import { queryOptions, skipToken } from "@tanstack/react-query";

import { type ApiBody, apiClient } from "@/core/api/client";
import type { City, District, DistrictsRequest } from "@/core/api/types";

import type { CenterSearchAnswer, KeywordSearch } from "../types";

export async function searchCenters(search: KeywordSearch) {
  type Answer = ApiBody<CenterSearchAnswer | null>;
  return (await apiClient.post<Answer, KeywordSearch>("center/search", search)).data;
}

export const citiesQuery = () =>
  queryOptions({
    queryKey: ["regions"],
    queryFn: async () => (await apiClient.post<ApiBody<City[] | null>>("global/city")).data ?? [],
  });

async function fetchDistricts(city: string) {
  type Answer = ApiBody<District[] | null>;
  return (await apiClient.post<Answer, DistrictsRequest>("global/area", { city })).data ?? [];
}

/**
 * An empty `city` keeps the query idle. The key extends that of `citiesQuery`, so invalidating
 * `["regions"]` reaches the districts too.
 */
export const districtsQuery = (city: string) =>
  queryOptions({
    queryKey: ["regions", city],
    queryFn: city ? () => fetchDistricts(city) : skipToken,
  });
