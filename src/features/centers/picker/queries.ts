import { queryOptions, skipToken } from "@tanstack/react-query";

import { type ApiBody, apiClient } from "@/core/api/client";
import type { City, District } from "@/core/api/types";

import type { CenterSearchAnswer, KeywordSearch } from "../types";

export const searchCenters = async (search: KeywordSearch) =>
  (await apiClient.post<ApiBody<CenterSearchAnswer | null>>("center/search", search)).data;

export const citiesQuery = () =>
  queryOptions({
    queryKey: ["regions"],
    queryFn: async () => (await apiClient.post<ApiBody<City[] | null>>("global/city")).data ?? [],
  });

export const districtsQuery = (city: string) =>
  queryOptions({
    queryKey: ["regions", city],
    queryFn: city
      ? async () =>
          (await apiClient.post<ApiBody<District[] | null>>("global/area", { city })).data ?? []
      : skipToken,
  });
