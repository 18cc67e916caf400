/*
 * Describes the cached request for a club's own advertisement.
 */
import { queryOptions } from "@tanstack/react-query";

import { apiClientV2 } from "@/core/api/client";
import { QUERY_KEY } from "@/core/query";

import type { ClubAdPopup } from "./types";

export const clubPopupQuery = (clubId: number) =>
  queryOptions({
    queryKey: QUERY_KEY.CLUB(clubId).POPUP,
    queryFn: async () => {
      const { data } = await apiClientV2.get<ClubAdPopup | null>(`clubs/${clubId}/popup`);
      // An answer without an image counts as no advertisement. It becomes null because TanStack
      // Query takes undefined from a query function as a failure.
      return data?.imageUri ? data : null;
    },
  });
