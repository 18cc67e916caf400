/*
 * Posts a type and a keyword to the ranking API and gives the rows found, or an empty array when
 * the data is null.
 */
import { type ApiBody, apiClient } from "@/core/api/client";
import { config } from "@/core/config";
import { useMutation } from "@/core/mutation";

import type { RankingRow, RankingSearch } from "../types";

export const useRankingSearch = () =>
  useMutation({
    async mutationFn(form: RankingSearch) {
      const address = `${config.rankingApi.host}/ranking/search`;
      type Answer = ApiBody<RankingRow[] | null>;
      return (await apiClient.post<Answer, RankingSearch>(address, form)).data ?? [];
    },
    // Built like the string by which RankingSearch tells its searches apart.
    keyOf: ({ type, keyword }) => type + keyword,
  });
