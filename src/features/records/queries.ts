import { queryOptions, skipToken } from "@tanstack/react-query";

import { type ApiBody, apiClient, apiClientV2 } from "@/core/api/client";
import { lookIfGone } from "@/core/createMutation";
import { MEMBER_KEY, memberInfoQuery } from "@/core/member/queries";
import { useMutation } from "@/core/mutation";
import { QUERY_KEY, queryClient } from "@/core/query";
import { flash } from "@/core/utils/flash";

import type {
  ClubRecordId,
  LaneGamesRequest,
  LaneList,
  LaneSearchRequest,
  LanesRequest,
  LatestRecordsRequest,
  LpsGame,
  MyCentersAnswer,
  MyCentersRequest,
  PracticeDeletion,
  RecordsSummary,
  ScoreRecord,
  ScoreRecordAnswer,
  SummaryPeriod,
} from "./types";

const RECORDS_KEY = [...MEMBER_KEY, "record"] as const;
const LISTS_KEY = [...RECORDS_KEY, "current"] as const;

/** Cache keys of a member's records. A key that ends in a request body keeps its filters apart. */
export const MY_QUERY_KEYS = {
  all: MEMBER_KEY,
  records: RECORDS_KEY,
  chart: (body: object) => [...RECORDS_KEY, body],
  laneGames: (recordId: number) => ["lps", recordId],
  lists: LISTS_KEY,
  list: (memberId: number, body: object) => [...LISTS_KEY, memberId, body],
} as const;

const MY_CENTERS_KEY = ["center", "my"];

/** Call after any change of scores: lists, charts, averages, centre figures and rankings reload. */
export function invalidateRecords(): void {
  const { RANKINGS, RECORDS } = QUERY_KEY;
  for (const queryKey of [MY_QUERY_KEYS.records, RECORDS.SUMMARIES, MY_CENTERS_KEY, RANKINGS]) {
    // A first answer that is on its way was made before the change, and would count as new.
    void queryClient
      .cancelQueries({ queryKey })
      .then(() => queryClient.invalidateQueries({ queryKey }));
  }
}

export const recordsSummaryQuery = (memberId: number) =>
  queryOptions({
    queryKey: QUERY_KEY.RECORDS.SUMMARY(memberId),
    queryFn: async () =>
      (await apiClientV2.get<RecordsSummary>("records/summary", { params: { memberId } })).data,
  });

/** Fills the cache for a member's page. After a failure the page fetches for itself. */
export function prefetchMember(memberId: number): void {
  queryClient.query(memberInfoQuery(memberId)).catch(() => undefined);
  queryClient.query(recordsSummaryQuery(memberId)).catch(() => undefined);
}

async function fetchCenters(memberId: number) {
  const body = { ot_mb_idx: String(memberId) };
  const answer = await apiClient.post<MyCentersAnswer, MyCentersRequest>("center/my/list", body);
  return answer.my_center ?? [];
}

/** The centres where a member played, in the server's order. */
export const myCentersQuery = (memberId: number | undefined) =>
  queryOptions({
    queryKey: [...MY_CENTERS_KEY, memberId],
    queryFn: memberId ? () => fetchCenters(memberId) : skipToken,
  });

export const normalizeRecord = (record: ScoreRecordAnswer): ScoreRecord => ({
  ...record,
  pgr_seq: String(record.pgr_seq || ""),
  record_idx: String(record.record_idx || ""),
  club_idx: String(record.club_idx || ""),
  game_idx: String(record.game_idx || ""),
  club_name: record.club_name ?? "",
  center_name: record.center_name ?? "",
  title: record.title ?? "",
  game_date: record.game_date ?? "",
  memo: record.memo ?? "",
  lpsData: record.lpsData ?? [],
});

async function fetchRecords(
  path: "my/record/current" | "my/record/list",
  body?: LatestRecordsRequest,
) {
  type Answer = ApiBody<ScoreRecordAnswer[] | null>;
  const { data } = await apiClient.post<Answer, LatestRecordsRequest>(path, body);
  return (data ?? []).map(normalizeRecord);
}

/** A member's latest records of a type; without `ot_mb_idx`, the signed-in member's. */
export const latestRecordsQuery = (memberId: number, body: LatestRecordsRequest) =>
  queryOptions({
    queryKey: MY_QUERY_KEYS.list(memberId, body),
    queryFn: () => fetchRecords("my/record/current", body),
  });

/** All records of the signed-in member, in one answer. */
const fetchAllRecords = () => fetchRecords("my/record/list");

/** What the lists have shown so far. */
export const listedRecords = (): ScoreRecord[] =>
  queryClient
    .getQueriesData<ScoreRecord[]>({ queryKey: MY_QUERY_KEYS.lists })
    .flatMap(([, records = []]) => records);

/** The signed-in member's practices of a day. Only for a day far back must everything be read. */
export async function fetchPractices(day: string): Promise<ScoreRecord[]> {
  const latest = await fetchRecords("my/record/current", { type: "practice" });
  const reachesBack = latest.some(({ game_date }) => game_date < day);
  const records = reachesBack ? latest : await fetchAllRecords();
  return records.filter(({ pgr_seq, game_date }) => pgr_seq && game_date.startsWith(day));
}

export const allRecordsQuery = () =>
  queryOptions({ queryKey: [...MY_QUERY_KEYS.lists, "all"], queryFn: fetchAllRecords });

export const summaryPeriodQuery = () =>
  queryOptions({
    queryKey: ["records", "datetime"],
    queryFn: async () => (await apiClientV2.get<SummaryPeriod>("records/datetime")).data,
  });

export const useDeletePractice = () =>
  useMutation<unknown, string>({
    look: lookIfGone(async (pgr_seq) => {
      const isIt = (record: ScoreRecord) => record.pgr_seq === pgr_seq;
      const day = listedRecords().find(isIt)?.game_date ?? "";
      return (await fetchPractices(day)).some(isIt);
    }),
    mutationFn: (pgr_seq) =>
      apiClient.post<unknown, PracticeDeletion>("my/practice/delete", { pgr_seq, is_del: "T" }),
    keyOf: (pgr_seq) => pgr_seq,
    once: true,
    reload: invalidateRecords,
    onSuccess(_, pgr_seq) {
      flash("삭제되었습니다.");
      // The card goes at once, without waiting for the refetch.
      queryClient.setQueriesData<ScoreRecord[]>({ queryKey: MY_QUERY_KEYS.lists }, (records) =>
        records?.filter((record) => record.pgr_seq !== pgr_seq),
      );
    },
  });

/** The lane numbers of a centre. */
export async function fetchLanes(request: LanesRequest): Promise<number[]> {
  const { data } = await apiClient.post<ApiBody<LaneList>, LanesRequest>("lps/info", request);
  return Object.values(data).map(Number);
}

export async function searchLaneGames(search: LaneSearchRequest): Promise<LpsGame[]> {
  const body = { ...search, indate: search.game_date };
  type Answer = ApiBody<LpsGame[] | null>;
  const { data } = await apiClient.post<Answer, LaneGamesRequest>("lps/list", body);
  return Array.isArray(data) ? data : [];
}

type ClubRecord = Pick<ScoreRecord, "record_idx" | "club_idx">;

/** Call after a club record's lane games have changed: the club's scoreboard shows them too. */
export function invalidateLaneGames({ record_idx, club_idx }: ClubRecord): void {
  invalidateRecords();
  void queryClient.invalidateQueries({ queryKey: MY_QUERY_KEYS.laneGames(Number(record_idx)) });
  void queryClient.invalidateQueries({
    queryKey: club_idx ? QUERY_KEY.CLUB(Number(club_idx)).ROOT : QUERY_KEY.CLUBS.all,
  });
}

/** Removes the lane games of a club record; its typed scores stay. */
export const useRemoveLaneGames = () =>
  useMutation({
    mutationFn: ({ record_idx }: ClubRecord) =>
      apiClient.post<unknown, ClubRecordId>("lps/record/delete", { record_idx }),
    reload: invalidateLaneGames,
    onSuccess: () => flash("자동기록이 삭제되었습니다."),
  });
