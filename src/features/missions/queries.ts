import { queryOptions } from "@tanstack/react-query";

import { apiClientV2 } from "@/core/api/client";

import type { MissionInfo } from "./types";

export const missionQuery = (id: number) =>
  queryOptions({
    queryKey: ["missions", id, "info"],
    queryFn: async () => (await apiClientV2.get<MissionInfo>(`/missions/${id}`)).data,
    // The record that the page is opened with is newer than one kept from an earlier visit.
    gcTime: 0,
  });

export function countMissionView(id: number): void {
  apiClientV2.patch(`/missions/views/${id}`).catch(() => undefined);
}
