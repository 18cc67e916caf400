/*
 * Defines the cash queries under the LESSONS key, so invalidating that prefix reaches both.
 */
import { queryOptions } from "@tanstack/react-query";

import { LessonApiClient } from "@/core/api/client";

import { fetchList, LESSONS } from "../queries";
import type { LessonCashBalance, LessonCashEntry } from "../types";

export const cashHistoryQuery = () =>
  queryOptions({
    queryKey: [...LESSONS, "cash", "history"],
    queryFn: () => fetchList<LessonCashEntry | null>("/cash/history"),
    refetchOnWindowFocus: false,
  });

export const cashBalanceQuery = () =>
  queryOptions({
    queryKey: [...LESSONS, "cash", "balance"],
    // An absent body or balance becomes 0, because a query function must not resolve to undefined.
    queryFn: async () =>
      (await LessonApiClient.get<LessonCashBalance | undefined>("/cash/balance"))?.balance ?? 0,
    refetchOnWindowFocus: false,
  });
