import { queryOptions, skipToken } from "@tanstack/react-query";

import { apiClientV2, failureOf } from "@/core/api/client";
import { lookAfter } from "@/core/createMutation";
import { useMutation } from "@/core/mutation";
import { QUERY_KEY, queryClient } from "@/core/query";
import { flash } from "@/core/utils/flash";

import type { DiaryCards, PaidInfo, SummaryUser } from "./types";

/** Without `memberId` the server answers for the signed-in member. */
const diaryKey = (part: string, memberId?: number) => [
  ...QUERY_KEY.RECORDS.SUMMARIES,
  "diary",
  part,
  memberId ?? "own",
];

/** Succeeds only when the diary may be read. */
export async function apiGetPaidInfo(memberId?: number): Promise<PaidInfo> {
  const params = { memberId: memberId || undefined };
  return (await apiClientV2.get<PaidInfo>("/records/summary/paid", { params })).data;
}

/** Opens the signed-in member's own diary early, for pins. */
export async function apiRequestPaid(): Promise<PaidInfo> {
  return (await apiClientV2.post<PaidInfo>("/records/summary/paid")).data;
}

/** Fetched once at every opening of the diary. */
export const paidInfoQuery = (memberId: number | undefined) =>
  queryOptions({
    queryKey: diaryKey("paid", memberId),
    queryFn: () => apiGetPaidInfo(memberId),
    staleTime: Infinity,
    gcTime: 0,
  });

export const useBuyEarlyAccess = (memberId: number | undefined) =>
  useMutation({
    // It costs pins. Whoever learns nothing leaves the screen, and is asked anew on the way back.
    look: lookAfter(() => apiGetPaidInfo()),
    mutationFn: apiRequestPaid,
    once: true,
    onSuccess(info) {
      queryClient.setQueryData(paidInfoQuery(memberId).queryKey, info);
      flash("기록이 공개되었습니다.");
    },
  });

export const simpleUserQuery = (memberId: number | undefined) =>
  queryOptions({
    queryKey: ["users", memberId, "simple"],
    queryFn: memberId
      ? async () => (await apiClientV2.get<SummaryUser>(`/users/${memberId}/simple`)).data
      : skipToken,
  });

const RETRY_INTERVAL = 5000;

/** The figures of one card. Cards show no errors, so they poll while the server is failing. */
export const diaryCardQuery = <Card extends keyof DiaryCards>(card: Card, memberId?: number) =>
  queryOptions({
    queryKey: diaryKey(card, memberId),
    queryFn: async () => {
      const params = { memberId };
      return (await apiClientV2.get<DiaryCards[Card]>(`/records/summary/${card}`, { params })).data;
    },
    staleTime: 60_000,
    refetchInterval: ({ state: { error } }) =>
      error && (failureOf(error).statusCode ?? 0) >= 500 ? RETRY_INTERVAL : false,
  });
