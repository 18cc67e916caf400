/*
 * Posts the keyword search as given to the club endpoint and resolves to the `data` of the answer.
 */
import { type ApiBody, apiClient } from "@/core/api/client";
import type { KeywordMatches, KeywordSearch } from "@/features/centers/types";

import type { FoundClub } from "./types";

export const searchClubs = async (search: KeywordSearch) =>
  (
    await apiClient.post<ApiBody<KeywordMatches<FoundClub> | null>, KeywordSearch>(
      "club/search",
      search,
    )
  ).data;
