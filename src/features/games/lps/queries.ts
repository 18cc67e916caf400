/*
 * Defines the queries and the save behind linking lane games to a score record, and a query for
 * the record's summary. linkFormQuery supplies the record, its already linked games, the lanes and
 * a scope of place and time. A search by lane then goes through foundGamesQuery, which stays idle
 * while there is no search, and the picked games are posted by useLinkLaneGames, whose reload
 * invalidates the record's lane games.
 */
import { queryOptions, skipToken } from "@tanstack/react-query";

import { type ApiBody, apiClient, apiClientV2 } from "@/core/api/client";
import { useMutation } from "@/core/mutation";
import { flash } from "@/core/utils/flash";
import type { Id } from "@/core/wire";
import {
  fetchLanes,
  invalidateLaneGames,
  MY_QUERY_KEYS,
  normalizeRecord,
  searchLaneGames,
} from "@/features/records/queries";
import type { ClubRecordId, LaneSearchRequest } from "@/features/records/types";

import { byStart, getGameTime, type LinkedGame, readFoundGames, withGameDate } from "./link";
import { readSummary } from "./summary";
import type { LaneGameLink, LpsRecordSummary, RecordDetailAnswer } from "./types";

export const lpsSummaryQuery = (recordId: number, type: string) =>
  queryOptions({
    queryKey: MY_QUERY_KEYS.laneGames(recordId),
    queryFn: async () => {
      const params = { recordId, type };
      return readSummary(
        (await apiClientV2.get<LpsRecordSummary>("lps/my-records", { params })).data,
      );
    },
  });

/** Fetched at every opening, and never again while the member picks. */
const oncePerForm = { staleTime: Infinity, gcTime: 0 };

async function fetchLinkForm(record_idx: Id) {
  const { data } = await apiClient.post<ApiBody<RecordDetailAnswer>, ClubRecordId>(
    "my/record/detail",
    {
      record_idx,
    },
  );
  const record = normalizeRecord(data);
  // The lanes depend on the centre and date in the answer, so fetchLanes can't run alongside the
  // first request. If either request fails, the whole form fails.
  const place = { center_idx: data.center_idx, game_date: record.game_date };
  // Without a usable game_time, getGameTime gives {} and the scope holds place and date alone;
  // with 19:00 it adds intime 18:45 and endtime 00:00.
  return {
    record,
    linked: record.lpsData.map(withGameDate),
    lanes: await fetchLanes(place),
    /** Where and when its games are looked for. */
    scope: { ...place, ...getGameTime(data.game_time) },
  };
}

export type LinkForm = Awaited<ReturnType<typeof fetchLinkForm>>;

export const linkFormQuery = (record_idx: Id) =>
  queryOptions({
    ...oncePerForm,
    queryKey: ["lps-link", "record", record_idx],
    queryFn: () => fetchLinkForm(record_idx),
  });

/** Each search has a key of its own, so a late answer never shows under another lane. */
export const foundGamesQuery = (search: LaneSearchRequest | undefined) =>
  queryOptions({
    ...oncePerForm,
    queryKey: ["lps-link", "games", search],
    queryFn: search ? async () => readFoundGames(await searchLaneGames(search)) : skipToken,
  });

interface Link {
  record_idx: Id;
  /** "" where the server does not name the record's club. */
  club_idx: string;
  edit: boolean;
}

export const useLinkLaneGames = ({ record_idx, club_idx, edit }: Link) =>
  useMutation({
    // byStart sorts a copy, so the caller's array keeps its order while the server gets the games
    // by day and start.
    mutationFn: (games: LinkedGame[]) =>
      apiClient.post<unknown, LaneGameLink>(edit ? "lps/record/update" : "lps/record/insert", {
        record_idx,
        lpsData: byStart(games),
      }),
    once: true,
    reload: () => invalidateLaneGames({ record_idx: String(record_idx), club_idx }),
    onSuccess: () => flash(edit ? "자동기록이 수정되었습니다." : "자동기록이 등록되었습니다."),
  });
