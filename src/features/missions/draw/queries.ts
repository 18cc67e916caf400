import { queryOptions } from "@tanstack/react-query";

import { apiClientV2 } from "@/core/api/client";
import { lookFor } from "@/core/createMutation";
import type { DrawEntry } from "@/features/rewards/types";

import type { DrawHistoryRow } from "./types";

const fetchDrawHistory = async (missionId: number) =>
  (await apiClientV2.get<DrawHistoryRow[] | null>(`draw/${missionId}/my`)).data ?? [];

export const drawHistoryQuery = (missionId: number) =>
  queryOptions({
    queryKey: ["draw", "history", { missionId }],
    queryFn: () => fetchDrawHistory(missionId),
  });

export const countEntries = (rows: readonly DrawHistoryRow[]) =>
  rows.reduce((sum, { draws }) => sum + draws, 0);

/** The `look` of an entry. Whether the member has had the one for an advertisement is not known then. */
export const lookForEntry = lookFor(
  async ({ id }: DrawEntry) => countEntries(await fetchDrawHistory(Number(id))),
  (before, now, entry) =>
    now - before >= entry.draws ? { ...entry, memberisAd: true } : undefined,
);
