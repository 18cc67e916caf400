/*
 * Fetches the follow lists and the hall of fame, and turns null or absent parts of an answer into
 * empty ones. The years and the entries both go through fetchHonors, each taking its own part of
 * the same answer.
 */
import { queryOptions } from "@tanstack/react-query";

import { type ApiBody, apiClient } from "@/core/api/client";
import { QUERY_KEY } from "@/core/query";

import type {
  FollowList,
  FollowListAnswer,
  Friend,
  FriendAnswer,
  HonorFilter,
  HonorsAnswer,
  HonorsRequest,
} from "./types";

/**
 * Ids become strings here, so that 7 and "7" count as one member where they are compared later, as
 * in the Map of pickRecommends.
 */
export const normalizeFriends = (friends?: FriendAnswer[] | null): Friend[] =>
  (friends ?? []).map((friend) => ({ ...friend, member_idx: String(friend.member_idx) }));

export async function fetchFollowList(): Promise<FollowList> {
  const { data } = await apiClient.post<ApiBody<FollowListAnswer | null>>("follow/list");
  const clubs = Object.entries(data?.recommend_club ?? {});
  return {
    following: normalizeFriends(data?.following),
    follower: normalizeFriends(data?.follower),
    recommend: normalizeFriends(data?.recommend),
    recommend_club: Object.fromEntries(clubs.map(([name, list]) => [name, normalizeFriends(list)])),
  };
}

async function fetchHonors(filter: HonorFilter, page: number): Promise<HonorsAnswer> {
  type Answer = ApiBody<HonorsAnswer | null>;
  const body = { ...filter, page };
  return (await apiClient.post<Answer, HonorsRequest>("home/honor", body)).data ?? {};
}

/** The years that the picker offers. They come with any page of the list. */
export const honorYearsQuery = (club_idx: string | undefined, rYear: string) =>
  queryOptions({
    queryKey: [...QUERY_KEY.RANKINGS, "honor-years", { club_idx }],
    // rYear is sent but is no part of the key, so calls with different years share one cached
    // answer per club. The years become numbers, which lets HonorsIndex merge them with the
    // current year.
    queryFn: async () => {
      const { honor_year } = await fetchHonors({ club_idx, honor: "", rYear, rPeriod: "" }, 1);
      return (honor_year ?? []).map(Number);
    },
  });

/** Entries have no id, and one member's two perfect games of a day are alike: their place is the key. */
export const honorsList = (filter: HonorFilter) => ({
  queryKey: [...QUERY_KEY.RANKINGS, "honors", filter],
  getPage: async (page: number) => {
    const { honor_list } = await fetchHonors(filter, page);
    // The index starts at 0 on each page, so the page must be in the key too: "2-0" is the first
    // entry of page 2.
    return (honor_list ?? []).map((honor, index) => ({ ...honor, key: `${page}-${index}` }));
  },
  idOf: ({ key }: { key: string }) => key,
});
