/*
 * Loads the member's market keywords and changes them. Reading and both mutations meet in one
 * cache entry: a successful add or removal edits the cached list directly, so the screen follows
 * without waiting for a new load. A reload is requested only when that edited list cannot be
 * relied on.
 */
import { queryOptions, useQuery } from "@tanstack/react-query";

import { apiClientV2 } from "@/core/api/client";
import { useMutation } from "@/core/mutation";
import { QUERY_KEY, queryClient } from "@/core/query";
import { useUser } from "@/core/session/useAuth";
import type { Id } from "@/core/wire";

import type { AddedKeyword, MarketKeyword, NewKeyword } from "./types";

/**
 * A null answer becomes an empty list, because a query function must not resolve to undefined and
 * callers take undefined as not loaded.
 */
const fetchKeywords = async () =>
  (await apiClientV2.get<MarketKeyword[] | null>("markets/keywords")).data || [];

export const marketKeywordsQuery = () =>
  queryOptions({ queryKey: QUERY_KEY.MARKET_KEYWORDS, queryFn: fetchKeywords });

export function useFetchMarketKeywords() {
  // Without a user the query stays idle and keywords remain undefined.
  const enabled = useUser() !== undefined;
  const { data, error, refetch } = useQuery({ ...marketKeywordsQuery(), enabled });
  return { keywords: data, keywordsError: error, refetch };
}

function changeKeywords(change: (keywords: MarketKeyword[]) => MarketKeyword[]): void {
  const { queryKey } = marketKeywordsQuery();
  // Both flags have to be read before setQueryData, which fills the entry and would make isMissing
  // false every time.
  const isLoading = queryClient.isFetching({ queryKey }) > 0;
  const isMissing = queryClient.getQueryData(queryKey) === undefined;
  queryClient.setQueryData(queryKey, (keywords = []) => change(keywords));
  // A list that is on its way may be older than this change; one that never came is incomplete.
  if (isLoading || isMissing) void queryClient.invalidateQueries({ queryKey });
}

/**
 * Ids are compared as strings, so 7 and "7" count as the same keyword.
 */
const without = (keywords: MarketKeyword[], id: Id) =>
  keywords.filter((keyword) => String(keyword.id) !== String(id));

/** After silence the server's list tells what has become of a change. */
export function useUpdateMarketKeyword() {
  const addKeyword = useMutation<AddedKeyword, string>({
    // Finds the keyword by its text, since its id is not known until the server has answered. No
    // match gives undefined.
    look: async (keyword) => async () =>
      (await fetchKeywords()).find(({ marketKeywords }) => marketKeywords.keyword === keyword),
    mutationFn: async (keyword) =>
      (await apiClientV2.post<AddedKeyword, NewKeyword>("markets/keywords", { keyword })).data,
    keyOf: (keyword) => keyword,
    // An entry with the same id is taken out first, so a list that already holds the new keyword
    // does not show it twice: ids 3 and 7 with an added 7 stay 3 and 7.
    onSuccess: ({ id }, keyword) =>
      changeKeywords((keywords) => [...without(keywords, id), { id, marketKeywords: { keyword } }]),
  });
  const removeKeyword = useMutation<unknown, Id>({
    look: async (id) => async () => {
      const keywords = await fetchKeywords();
      // Equal lengths mean that nothing was filtered out, so the id is gone and the result is
      // true. While it is still listed the result is undefined.
      return without(keywords, id).length === keywords.length || undefined;
    },
    mutationFn: (id) => apiClientV2.delete(`markets/keywords/${id}`),
    keyOf: (id) => id,
    onSuccess: (_, id) => changeKeywords((keywords) => without(keywords, id)),
  });
  return { addKeyword, removeKeyword };
}
