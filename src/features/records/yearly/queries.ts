import { useQuery } from "@tanstack/react-query";

import { apiClientV2, failureOf } from "@/core/api/client";
import { queryClient } from "@/core/query";

import type { SummaryAverages, SummaryUser } from "./types";

/** The diary of whom the route names, or one's own. */
const key = (part: string, memberId?: number) => [
  "records",
  "summary",
  "diary",
  part,
  memberId ?? "own",
];

/** Answers only when the diary may be read. */
export async function apiGetPaidInfo(memberId?: number): Promise<object> {
  const params = { memberId: memberId || undefined };
  return (await apiClientV2.get<object>("/records/summary/paid", { params })).data;
}

/** Opens the signed-in member's own diary before its day, for pins. */
export async function apiRequestPaid(): Promise<object> {
  return (await apiClientV2.post<object>("/records/summary/paid")).data;
}

export function usePaidInfo(memberId: number | undefined, enabled: boolean) {
  return useQuery({
    queryKey: key("paid", memberId),
    queryFn: () => apiGetPaidInfo(memberId),
    enabled,
    // Every opening of the diary is a question of its own, and the only one until it is closed.
    gcTime: 0,
    staleTime: Infinity,
  });
}

export const keepPaidInfo = (info: object, memberId: number | undefined) =>
  queryClient.setQueryData(key("paid", memberId), info);

export function useSimpleUser(memberId: number | undefined) {
  return useQuery({
    queryKey: ["users", memberId, "simple"],
    queryFn: async () => (await apiClientV2.get<SummaryUser>(`/users/${memberId}/simple`)).data,
    enabled: memberId !== undefined,
  });
}

/** A card says nothing of a server that is out of reach: it waits, and asks again. */
const whileOutOfReach = ({ state }: { state: { error: unknown } }) =>
  state.error && (failureOf(state.error).statusCode ?? 0) >= 500 ? 5000 : false;

/** What one card of a diary shows. */
export function useSummary<Answer>(
  part: "years" | "percent" | "month" | "indicator" | "honor",
  memberId: number | undefined,
) {
  return useQuery({
    queryKey: key(part, memberId),
    queryFn: async () =>
      (await apiClientV2.get<Answer>(`/records/summary/${part}`, { params: { memberId } })).data,
    staleTime: 60_000,
    refetchInterval: whileOutOfReach,
  });
}

/** What everybody averaged: the same beside every member's own. */
export function useAverages() {
  return useQuery({
    queryKey: key("total"),
    queryFn: async () => (await apiClientV2.get<SummaryAverages>("/records/summary/total")).data,
    staleTime: 60_000,
    refetchInterval: whileOutOfReach,
  });
}
