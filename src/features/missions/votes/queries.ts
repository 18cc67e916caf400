/*
 * Reads and posts votes for a mission's items and clubs. The query keys share one prefix per
 * mission, so a single invalidation reaches the item list and every club search. The two ballots
 * put items and clubs behind the same interface, which lets one sheet vote for either without
 * knowing the paths.
 */
import { queryOptions } from "@tanstack/react-query";

import { apiClientV2 } from "@/core/api/client";
import { now } from "@/core/clock";
import { queryClient } from "@/core/query";
import { getMyVoteClubs } from "@/core/store/queries";

import type { ClubVote, Vote, VoteClubRow, VoteItemsAnswer } from "../types";

/**
 * Query keys match by prefix on invalidation, so a key built elsewhere without this start would
 * keep its old counts.
 */
const votesKey = (missionId: number) => ["missions", missionId, "votes"];

/** Fetches the counts of a mission's items or clubs again. */
export const invalidateVotes = (missionId: number) =>
  void queryClient.invalidateQueries({ queryKey: votesKey(missionId) });

const fetchVoteItems = async (missionId: number) =>
  (await apiClientV2.get<VoteItemsAnswer>(`/missions/${missionId}/votes`)).data;

export const voteItemsQuery = (missionId: number) =>
  queryOptions({
    queryKey: [...votesKey(missionId), "items"],
    // The spread awaits the answer before now() is called, so the stamp is the time of arrival,
    // not of the request.
    queryFn: async () => ({ ...(await fetchVoteItems(missionId)), fetchedAt: now() }),
  });

/**
 * The keyword is part of the key, so each search keeps its own pages.
 */
export const clubRanking = (missionId: number, keyword: string) => ({
  queryKey: [...votesKey(missionId), "clubs", { keyword }],
  getPage: async (page: number) => {
    const query = new URLSearchParams({ page: String(page), keyword });
    const path = `/missions/${missionId}/votes/clubs?${query.toString()}`;
    return (await apiClientV2.get<VoteClubRow[]>(path)).data;
  },
  idOf: (row: VoteClubRow) => row.clubId,
});

/** How votes are cast for the items of a mission, or for clubs. */
export interface Ballot {
  missionId: number;
  post: (vote: Vote) => Promise<unknown>;
  /** How often the member has voted for one of them. */
  countOwn: (id: number) => Promise<number>;
}

export const itemBallot = (missionId: number): Ballot => ({
  missionId,
  post: (vote) => apiClientV2.post<unknown, Vote>(`/missions/${missionId}/votes`, vote),
  // Asks the server directly and not the query cache, because a count from before a post would
  // hide the votes it cast. An item that is not listed counts as 0.
  async countOwn(id) {
    const { items } = await fetchVoteItems(missionId);
    return Number(items.find((item) => item.id === id)?.myVotes ?? 0);
  },
});

export const clubBallot = (missionId: number): Ballot => ({
  missionId,
  // The shared vote calls it id, the club path expects clubId; the other fields pass through
  // unchanged.
  post: ({ id: clubId, ...vote }) =>
    apiClientV2.post<unknown, ClubVote>(`/missions/${missionId}/votes/clubs`, { clubId, ...vote }),
  async countOwn(id) {
    const clubs = await getMyVoteClubs({ missionId });
    return clubs.find(({ clubId }) => clubId === id)?.myvotes ?? 0;
  },
});
