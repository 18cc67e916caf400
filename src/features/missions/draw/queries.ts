import { queryOptions } from "@tanstack/react-query";

import { apiClientV2 } from "@/core/api/client";

import type { DrawHistoryRow } from "./types";

export const drawHistoryQuery = (missionId: number) =>
  queryOptions({
    queryKey: ["draw", "history", { missionId }],
    queryFn: async () =>
      (await apiClientV2.get<DrawHistoryRow[] | null>(`draw/${missionId}/my`)).data ?? [],
  });
