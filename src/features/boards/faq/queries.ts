/*
 * Describes the request for help entries, cached separately for each combination of keyword and
 * category.
 */
import { queryOptions } from "@tanstack/react-query";

import { apiClient } from "@/core/api/client";
import { QUERY_KEY } from "@/core/query";

import type { FaqAnswer, FaqTerms } from "./types";

export const faqQuery = (terms: FaqTerms) =>
  queryOptions({
    queryKey: [...QUERY_KEY.BOARDS, "faq", terms],
    // A missing list becomes an empty one, since a query function must not return undefined.
    queryFn: async () =>
      (await apiClient.post<FaqAnswer, FaqTerms>("board/faq/list", terms)).data ?? [],
    refetchOnWindowFocus: false,
    refetchOnReconnect: false,
  });
