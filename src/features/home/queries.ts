/*
 * Describes the home tab's server reads as query options, and its notice calls as plain functions
 * that bypass the query cache. Components with the same options share one cache entry, so a
 * refetch in one updates the others. Absent lists become empty arrays, because a query function
 * may not resolve to undefined.
 */
import { queryOptions } from "@tanstack/react-query";

import type { Banner, BannerLocation, BannersRequest } from "@/core/ads/types";
import { apiClient, apiClientV2 } from "@/core/api/client";
import { QUERY_KEY } from "@/core/query";
import type { Id } from "@/core/wire";
import type { BoardPost } from "@/features/posts/types";

import type { HomeAnswer, HomePushNotice, PinBalances, ShownNotice, UnreadAnswer } from "./types";

export const bannersQuery = (location: BannerLocation) =>
  queryOptions({
    queryKey: ["banners", location],
    queryFn: async () =>
      (
        await apiClient.post<{ data?: Banner[] | null }, BannersRequest>("banner/info", {
          location,
        })
      ).data ?? [],
    refetchOnWindowFocus: false,
  });

/** The home record, of which only the free board's posts are used. */
export const freePostsQuery = () =>
  queryOptions({
    queryKey: ["home", "main"],
    // Home and the free board section both use this entry, so Home's refetch also renews the
    // cards.
    queryFn: async () => (await apiClient.post<HomeAnswer>("home/main")).data?.freeBoard ?? [],
  });

const sectionPaths = {
  competition: "/posts/competition/home",
  event: "/posts/events/home",
  publicity: "/posts/publicity/home",
  notice: "/posts/notice/home",
};

/**
 * The section is part of the key, so each board loads, fails and is cached separately.
 */
export const sectionQuery = (section: keyof typeof sectionPaths) =>
  queryOptions({
    queryKey: QUERY_KEY.HOME.POSTS.lists(section),
    queryFn: async () =>
      (await apiClientV2.get<BoardPost[] | null>(sectionPaths[section])).data ?? [],
  });

export const fetchNotices = () => apiClient.post<HomePushNotice>("home/push");

/**
 * A failed request rejects here; collectNotices swallows that and shows the notice anyway.
 */
export async function markNoticeShown(pm_idx: Id): Promise<void> {
  await apiClient.post<unknown, ShownNotice>("home/exec/push", { pm_idx });
}

/** A balance that the answer leaves out keeps its last value. */
export const pinBalancesQuery = (memberId?: Id) =>
  queryOptions({
    queryKey: ["home", "pins", Number(memberId ?? 0)],
    async queryFn({ client, queryKey }) {
      const { data } = await apiClientV2.get<PinBalances | null>("/bluepin/balances/detail");
      const last = client.getQueryData<PinBalances>(queryKey);
      // Zero is a number and replaces the old value. With 120 and 30 cached, an answer holding
      // only a balance of 0 gives 0 and 30; an empty answer keeps both. Without a cached value, a
      // missing balance stays undefined.
      const balanceOf = (kind: keyof PinBalances) =>
        typeof data?.[kind] === "number" ? data[kind] : last?.[kind];
      return { balance: balanceOf("balance"), rewardBalance: balanceOf("rewardBalance") };
    },
    enabled: memberId !== undefined,
    retry: false,
  });

/** Lies under the inquiries' key, so that whatever invalidates them refreshes it too. */
export const unreadAnswerQuery = (memberId?: Id) =>
  queryOptions({
    queryKey: [...QUERY_KEY.INQUIRIES.all, "unread", Number(memberId ?? 0)],
    // An empty answer becomes false, so undefined is left to mean that nothing has loaded yet.
    queryFn: async () =>
      Boolean((await apiClientV2.get<UnreadAnswer | null>("inquiry/unread/answer")).data),
    enabled: memberId !== undefined,
    retry: false,
  });
