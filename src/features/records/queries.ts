import { queryOptions, skipToken } from "@tanstack/react-query";

import { type ApiBody, apiClient, apiClientV2 } from "@/core/api/client";
import { memberInfoQuery } from "@/core/member/queries";
import { useMutation } from "@/core/mutation";
import { QUERY_KEY, queryClient } from "@/core/query";
import { flash } from "@/core/utils/flash";

import type {
  MyCentersAnswer,
  RecordsSummary,
  RecordType,
  ScoreRecord,
  ScoreRecordAnswer,
  SummaryPeriod,
} from "./types";

/** Cache keys of a member's records. A key that ends in a request body keeps its filters apart. */
export const MY_QUERY_KEYS = {
  /** Also reaches the profiles of `memberInfoQuery`. */
  all: ["my"],
  records: ["my", "record"],
  chart: (body: object) => ["my", "record", body],
  lists: ["my", "record", "current"],
  list: (memberId: number, body: object) => ["my", "record", "current", memberId, body],
} as const;

const SUMMARIES_KEY = ["records", "summary"];
const MY_CENTERS_KEY = ["center", "my"];

/** Call after any change of scores: lists, charts, averages and centre figures are fetched again. */
export function invalidateRecords(): void {
  for (const queryKey of [MY_QUERY_KEYS.records, SUMMARIES_KEY, MY_CENTERS_KEY])
    void queryClient.invalidateQueries({ queryKey });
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
  return (await apiClient.post<MyCentersAnswer>("center/my/list", body)).my_center ?? [];
}

/** The centres where a member played, in the server's order. */
export const myCentersQuery = (memberId: number | undefined) =>
  queryOptions({
    queryKey: [...MY_CENTERS_KEY, memberId],
    queryFn: memberId ? () => fetchCenters(memberId) : skipToken,
  });

const normalizeRecord = (record: ScoreRecordAnswer): ScoreRecord => ({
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

async function fetchRecords(path: "my/record/current" | "my/record/list", body?: object) {
  const { data } = await apiClient.post<ApiBody<ScoreRecordAnswer[] | null>>(path, body);
  return (data ?? []).map(normalizeRecord);
}

/** A member's latest records of a type; without `ot_mb_idx`, the signed-in member's. */
export const latestRecordsQuery = (
  memberId: number,
  body: { type: RecordType; ot_mb_idx?: string; club_idx?: string },
) =>
  queryOptions({
    queryKey: MY_QUERY_KEYS.list(memberId, body),
    queryFn: () => fetchRecords("my/record/current", body),
  });

/** All records of the signed-in member, in one answer. */
export const allRecordsQuery = () =>
  queryOptions({
    queryKey: [...MY_QUERY_KEYS.lists, "all"],
    queryFn: () => fetchRecords("my/record/list"),
  });

export const summaryPeriodQuery = () =>
  queryOptions({
    queryKey: ["records", "datetime"],
    queryFn: async () => (await apiClientV2.get<SummaryPeriod>("records/datetime")).data,
  });

export const useDeletePractice = () =>
  useMutation({
    mutationFn: (pgr_seq: string) => apiClient.post("my/practice/delete", { pgr_seq, is_del: "T" }),
    keyOf: (pgr_seq) => pgr_seq,
    once: true,
    onSuccess(_, pgr_seq) {
      flash("삭제되었습니다.");
      // The card goes at once, without waiting for the refetch.
      queryClient.setQueriesData<ScoreRecord[]>({ queryKey: MY_QUERY_KEYS.lists }, (records) =>
        records?.filter((record) => record.pgr_seq !== pgr_seq),
      );
      invalidateRecords();
    },
  });
