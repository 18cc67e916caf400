import { queryOptions } from "@tanstack/react-query";

import { apiClient, apiClientV2 } from "@/core/api/client";

import type { BannerConfig, BannerLocation, BannerUse, PopupBanner } from "./types";

export const bannerConfigQuery = (location: string) =>
  queryOptions({
    queryKey: ["admanagers", location],
    queryFn: async () => (await apiClientV2.get<BannerConfig>(`/admanagers/${location}`)).data,
    retry: false,
  });

/** The promotion popup of a place: the first banner there, or null. */
export const popupBannerQuery = (location: BannerLocation) =>
  queryOptions({
    queryKey: ["Banner", location],
    queryFn: async () =>
      (await apiClientV2.get<PopupBanner[] | null>("banners", { params: { location } }))
        .data?.[0] ?? null,
  });

/** Statistics are not worth a message when they fail. */
export function sendBannerStats(bnseq: number, type: BannerUse["type"]): void {
  apiClient.post<unknown, BannerUse>("banner/stats", { bnseq, type }).catch(() => undefined);
}
