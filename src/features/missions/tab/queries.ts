/*
 * Defines what the tab reads from the server as query options, each pairing a cache key with its
 * request. The request functions fill in missing fields, so components receive a number, a
 * boolean, a list, or an event that may be null.
 */
import { queryOptions } from "@tanstack/react-query";

import { apiClientV2 } from "@/core/api/client";
import type { AdExposure, AdRewardCount, DailyEventSummary } from "@/features/rewards/types";

import type { MissionWinner } from "./types";

/**
 * Query keys match by prefix, so invalidating this one reaches the ad count, the ad exposure and
 * both daily events together. The winners have a key of their own and are not touched.
 */
export const FREE_PIN_KEY = ["free-pin"];

export const adCountQuery = () =>
  queryOptions({
    queryKey: [...FREE_PIN_KEY, "ad-count"],
    // A count sent as text, such as "7", becomes the number 7, and a missing one becomes 0.
    queryFn: async () => {
      const { data } = await apiClientV2.get<AdRewardCount>("/admob/reward/count?action=adview");
      return Number(data.count ?? 0);
    },
  });

export const adExposureQuery = () =>
  queryOptions({
    queryKey: [...FREE_PIN_KEY, "ad-exposure"],
    queryFn: async () => {
      const { data } = await apiClientV2.get<AdExposure>("/admob/exposure?action=adview");
      return data.valid ?? false;
    },
  });

/** Today's event of a kind, or null. */
export const dailyEventQuery = (kind: "lucky-draw" | "second-challenge") =>
  queryOptions({
    queryKey: [...FREE_PIN_KEY, kind],
    // Only the first event of the answer counts. "No event" must be null, since TanStack Query
    // treats undefined from a query function as an error. A missing draw count becomes 0, so that
    // it can be compared with the limits.
    queryFn: async () => {
      const { data } = await apiClientV2.get<DailyEventSummary>(`/missions/daily/${kind}`);
      const event = data.result ? data.data?.[0] : undefined;
      return event ? { ...event, todayDrawCount: event.todayDrawCount ?? 0 } : null;
    },
  });

export const winnersQuery = () =>
  queryOptions({
    queryKey: ["mission-winners"],
    queryFn: async () =>
      (await apiClientV2.get<MissionWinner[] | null>("/missions/winners/open")).data ?? [],
    // New rows would start the ticker over.
    refetchOnWindowFocus: false,
    refetchOnReconnect: false,
  });
