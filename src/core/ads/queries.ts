import { queryOptions } from "@tanstack/react-query";

import { apiClientV2 } from "@/core/api/client";

import type { BannerConfig } from "./types";

export const bannerConfigQuery = (location: string) =>
  queryOptions({
    queryKey: ["admanagers", location],
    queryFn: async () => (await apiClientV2.get<BannerConfig>(`/admanagers/${location}`)).data,
    retry: false,
  });
