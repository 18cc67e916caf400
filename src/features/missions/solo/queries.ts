/*
 * Holds the queries of a solo contest and the mutation that sends an entry. The keys share a
 * prefix per contest and topic, so each topic can be refreshed alone. After a successful entry the
 * cached game pages are changed in place and the member's own entries are requested through the
 * store. After an error the games are fetched again instead, and the pin balance is reloaded in
 * both cases.
 */
import { queryOptions } from "@tanstack/react-query";

import { apiClientV2 } from "@/core/api/client";
import { useMutation } from "@/core/mutation";
import { queryClient } from "@/core/query";
import { getBluePinInfo } from "@/core/store/slices/bluepinInfo";
import { myRecordsAsync } from "@/core/store/slices/solo";
import { useAppDispatch } from "@/core/store/store";
import { changeRows } from "@/ui/lists/paging";

import type { SoloEntry } from "../types";
import type {
  SoloHandicapAnswer,
  SoloMaximumRegistrant,
  SoloPracticeGame,
  SoloRegistration,
  SoloRegistResult,
} from "./types";

const soloKey = (missionId: number, topic: string) => ["missions", missionId, "solo", topic];

/**
 * Each pair of filter and keyword has its own cached pages.
 */
export const soloRanking = (missionId: number, giftOnly: boolean, keyword: string) => ({
  queryKey: [...soloKey(missionId, "ranks"), { giftOnly, keyword }],
  getPage: async (page: number) => {
    // URLSearchParams encodes the keyword, so a name with spaces, Hangul or an ampersand stays one
    // parameter.
    const query = new URLSearchParams({ page: `${page}`, giftOnly: giftOnly ? "1" : "0", keyword });
    const path = `/missions/${missionId}/solo/ranks?${query.toString()}`;
    return (await apiClientV2.get<SoloEntry[]>(path)).data;
  },
  idOf: (entry: SoloEntry) => entry.id,
});

export const maximumRegisterQuery = (missionId: number) =>
  queryOptions({
    queryKey: soloKey(missionId, "maximum"),
    queryFn: async () =>
      (await apiClientV2.get<SoloMaximumRegistrant[]>(`/missions/${missionId}/solo/maximum`)).data,
  });

export const soloGames = (missionId: number) => ({
  queryKey: soloKey(missionId, "games"),
  getPage: async (page: number) =>
    (await apiClientV2.get<SoloPracticeGame[]>(`/missions/${missionId}/solo/record?page=${page}`))
      .data,
  idOf: (game: SoloPracticeGame) => game.id,
});

export const handicapQuery = (missionId: number) =>
  queryOptions({
    queryKey: soloKey(missionId, "handicap"),
    // A null handicap becomes 0 and a missing one NaN; both fall through to the cached value, or
    // to 0 on the first load. With a gcTime of 0 that value lasts only while a component uses the
    // query.
    queryFn: async ({ queryKey }) => {
      const path = `/missions/${missionId}/solo/handicap`;
      const { data } = await apiClientV2.get<SoloHandicapAnswer>(path);
      // An answer without a handicap keeps the one that is shown.
      return Number(data.handicap) || (queryClient.getQueryData<number>(queryKey) ?? 0);
    },
    gcTime: 0,
  });

export function useRegistSolo(missionId: number) {
  const dispatch = useAppDispatch();
  const { queryKey } = soloGames(missionId);

  return useMutation({
    // An answer without a count is taken as 0 remaining, so undefined is left for the case without
    // an answer.
    async mutationFn(records: SoloPracticeGame[]): Promise<SoloRegistResult> {
      const path = `missions/${missionId}/solo/record`;
      const { data } = await apiClientV2.post<SoloRegistResult, SoloRegistration>(path, {
        records,
      });
      return { ...data, remaining: data.remaining ?? 0 };
    },
    // Makes a result from the sent games alone: ids 4, 5 and 6 give "4,5,6", and remaining stays
    // unset.
    already: (records) => ({ recordIds: records.map(({ id }) => id).join(",") }),
    onSuccess: ({ recordIds }) => {
      // The ids are text after the split, hence the conversion of game.id below. Whole ids are
      // compared, so 1 does not match 12.
      const entered = recordIds.split(",");
      changeRows<SoloPracticeGame>(queryClient, queryKey, (games) =>
        games.map((game) => (entered.includes(`${game.id}`) ? { ...game, isRecorded: 1 } : game)),
      );
      dispatch(myRecordsAsync.request({ missionId }));
    },
    // Perhaps only the answer was lost.
    onError: () => void queryClient.invalidateQueries({ queryKey }),
    onSettled: () => dispatch(getBluePinInfo()),
  });
}
