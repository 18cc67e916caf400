import { queryOptions } from "@tanstack/react-query";

import { apiClientV2 } from "@/core/api/client";
import { now } from "@/core/clock";
import { queryClient } from "@/core/query";

import type { VoteClubRow, VoteItemsAnswer } from "../types";

const votesKey = (missionId: number) => ["missions", missionId, "votes"];

/** Fetches the counts of a mission's items or clubs again. */
export const invalidateVotes = (missionId: number) =>
  void queryClient.invalidateQueries({ queryKey: votesKey(missionId) });

export const voteItemsQuery = (missionId: number) =>
  queryOptions({
    queryKey: [...votesKey(missionId), "items"],
    queryFn: async () => {
      const { data } = await apiClientV2.get<VoteItemsAnswer>(`/missions/${missionId}/votes`);
      return { ...data, fetchedAt: now() };
    },
  });

export const clubRanking = (missionId: number, keyword: string) => ({
  queryKey: [...votesKey(missionId), "clubs", { keyword }],
  getPage: async (page: number) => {
    const query = new URLSearchParams({ page: String(page), keyword });
    const path = `/missions/${missionId}/votes/clubs?${query.toString()}`;
    return (await apiClientV2.get<VoteClubRow[]>(path)).data;
  },
  idOf: (row: VoteClubRow) => row.clubId,
});

export interface Vote {
  votes: number;
  /** What all of them cost. */
  needBluepin: number;
}

export const postItemVote = (missionId: number, id: number, vote: Vote) =>
  apiClientV2.post(`/missions/${missionId}/votes`, { id, ...vote });

export const postClubVote = (missionId: number, clubId: number, vote: Vote) =>
  apiClientV2.post(`/missions/${missionId}/votes/clubs`, { clubId, ...vote });
