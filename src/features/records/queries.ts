import { useMutation, useQuery } from "@tanstack/react-query";

import { type ApiBody, apiClient, apiClientV2, messageOf } from "@/core/api/client";
import { useFriends } from "@/core/friends/ContextStore";
import { QUERY_KEY, queryClient } from "@/core/query";
import { useUser } from "@/core/session/useAuth";
import { flash } from "@/core/utils/flash";

import type {
  MemberInfo,
  MyCenterRecord,
  RecordsSummary,
  ScoreRecord,
  ShownMember,
  SummaryPeriod,
} from "./types";

/** What the lists and the chart of a member's page are narrowed to. */
export type RecordType = "all" | "all-clubs" | "club" | "practice";

/**
 * Where a member's records live in the cache. A key reaches every key that begins with it, and the
 * body of a request that ends one keeps its filters apart. Member ids are numbers.
 */
export const MY_QUERY_KEYS = {
  all: ["my"],
  infos: ["my", "info"],
  info: (memberId: number) => ["my", "info", memberId],
  records: ["my", "record"],
  chart: (body: object) => ["my", "record", body],
  lists: ["my", "record", "current"],
  list: (memberId: number, body: object) => ["my", "record", "current", memberId, body],
} as const;

const SUMMARIES = ["records", "summary"];
const MY_CENTERS = ["center", "my"];

/** After any change of scores: everything that is computed from them is asked for anew. */
export async function refreshRecords(): Promise<void> {
  const derived = [MY_QUERY_KEYS.records, SUMMARIES, MY_CENTERS];
  await Promise.all(derived.map((queryKey) => queryClient.invalidateQueries({ queryKey })));
}

const memberInfo = (memberId: number) => ({
  queryKey: MY_QUERY_KEYS.info(memberId),
  queryFn: async () =>
    (await apiClient.post<ApiBody<MemberInfo>>("my/info", { ot_mb_idx: memberId })).data,
});

const recordsSummary = (memberId: number) => ({
  queryKey: QUERY_KEY.RECORDS.SUMMARY(memberId),
  queryFn: async () =>
    (await apiClientV2.get<RecordsSummary>("records/summary", { params: { memberId } })).data,
});

/** Has a member's page at hand before it opens. Whoever needs it asks again after a failure. */
export function prefetchMember(memberId: number): void {
  queryClient.query(memberInfo(memberId)).catch(() => undefined);
  queryClient.query(recordsSummary(memberId)).catch(() => undefined);
}

/**
 * Without an id there is nobody to ask about yet. Stale only once something has changed: a page that
 * opens asks again behind what it shows, and only a change makes it wait.
 */
export function useMemberInfo(memberId: number | undefined) {
  return useQuery({
    ...memberInfo(memberId ?? 0),
    staleTime: Infinity,
    refetchOnMount: "always",
    enabled: Boolean(memberId),
  });
}

/** Follows the member, or stops it. What is shown of either of the two changes with it. */
export function useFollow({ member_idx }: ShownMember) {
  const { fetchFriends } = useFriends();
  const ownId = Number(useUser()?.member_idx);
  return useMutation({
    mutationFn: (is_follow: "T" | "F") =>
      apiClient.post("follow/update", { ot_mb_idx: member_idx, is_follow }),
    onSuccess: (_, is_follow) => {
      queryClient.setQueryData<MemberInfo>(
        MY_QUERY_KEYS.info(Number(member_idx)),
        (info) => info && { ...info, member: { ...info.member, is_follow } },
      );
      void queryClient.invalidateQueries({ queryKey: MY_QUERY_KEYS.info(ownId) });
      void fetchFriends();
    },
  });
}

/** Said at every look at one's friends; nobody waits for it. */
export const noteFriendsSeen = () => void apiClient.post("follow/new").catch(() => undefined);

export function useRecordsSummary(memberId: number | undefined) {
  return useQuery({ ...recordsSummary(memberId ?? 0), enabled: Boolean(memberId) });
}

/** The centres where a member played, the server's order kept. */
export const fetchCenters = async (memberId: number) =>
  (
    await apiClient.post<{ my_center?: MyCenterRecord[] }>("center/my/list", {
      ot_mb_idx: String(memberId),
    })
  ).my_center ?? [];

/** The first centres of a member, for a glance. */
export function useFirstCenters(memberId: number | undefined) {
  return useQuery({
    queryKey: [...MY_CENTERS, memberId],
    queryFn: async () => (await fetchCenters(memberId ?? 0)).slice(0, 5),
    enabled: Boolean(memberId),
  });
}

/** A member's latest records of a type; without `ot_mb_idx`, the signed-in member's. */
export const latestRecords = (
  memberId: number | undefined,
  body: { type: RecordType; ot_mb_idx?: string; club_idx?: string },
) => ({
  queryKey: MY_QUERY_KEYS.list(memberId ?? 0, body),
  queryFn: async () =>
    (await apiClient.post<ApiBody<ScoreRecord[]>>("my/record/current", body)).data,
  enabled: Boolean(memberId),
});

export const useOwnPractices = (memberId: number | undefined) =>
  useQuery(latestRecords(memberId, { type: "practice" }));

/** Says how it went, wherever the member is by then. */
export function useDeletePractice() {
  return useMutation({
    mutationFn: (pgr_seq: string) => apiClient.post("my/practice/delete", { pgr_seq, is_del: "T" }),
    onSuccess(_, pgr_seq) {
      flash("삭제되었습니다.");
      // Gone at once, not only with the next answer.
      queryClient.setQueriesData<ScoreRecord[]>({ queryKey: MY_QUERY_KEYS.lists }, (records) =>
        records?.filter((record) => record.pgr_seq !== pgr_seq),
      );
      void refreshRecords();
    },
    onError: (error) => flash(messageOf(error)),
  });
}

export function useSummaryPeriod() {
  return useQuery({
    queryKey: ["records", "datetime"],
    queryFn: async () => (await apiClientV2.get<SummaryPeriod>("records/datetime")).data,
  });
}
