import { queryOptions } from "@tanstack/react-query";

import { apiClientV2 } from "@/core/api/client";

import { centerQuery } from "../queries";
import type { CenterBoardConfig } from "../types";

/** Under the centre's key, so that it is read again whenever the centre is. */
export const boardConfigQuery = (centerId: number) =>
  queryOptions({
    queryKey: [...centerQuery(centerId).queryKey, "board"],
    queryFn: async () =>
      (await apiClientV2.get<CenterBoardConfig>(`/centers/${centerId}/posts/config`)).data,
    gcTime: 0,
  });
