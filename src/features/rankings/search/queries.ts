import { type ApiBody, apiClient } from "@/core/api/client";
import { config } from "@/core/config";
import { useMutation } from "@/core/mutation";

import type { RankingRow, RankingType } from "../types";

interface RankingSearchForm {
  type: RankingType;
  keyword: string;
}

export const useRankingSearch = () =>
  useMutation({
    async mutationFn(form: RankingSearchForm) {
      const address = `${config.rankingApi.host}/ranking/search`;
      return (await apiClient.post<ApiBody<RankingRow[] | null>>(address, form)).data ?? [];
    },
    keyOf: ({ type, keyword }) => type + keyword,
  });
