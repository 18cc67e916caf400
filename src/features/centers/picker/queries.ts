import { queryOptions, skipToken } from "@tanstack/react-query";

import { type ApiBody, apiClient } from "@/core/api/client";
import type { City, District } from "@/core/api/types";
import { useMutation } from "@/core/mutation";

import type { CenterSearchAnswer } from "../types";

interface CenterSearch {
  keyword: string;
  lat?: number;
  long?: number;
}

/** Not a query: each submission asks anew, and a failed one leaves the results before it. */
export const useSearchCenters = () =>
  useMutation({
    mutationFn: async (search: CenterSearch) => {
      const { data } = await apiClient.post<ApiBody<CenterSearchAnswer | null>>(
        "center/search",
        search,
      );
      return { keyword: data?.keyword ?? [], distance: data?.distance ?? [] };
    },
    keyOf: ({ keyword }) => keyword,
  });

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
