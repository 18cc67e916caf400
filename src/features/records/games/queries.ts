import { useMutation, useQuery } from "@tanstack/react-query";

import { type ApiBody, apiClient } from "@/core/api/client";

import { latestRecords, MY_QUERY_KEYS, refreshRecords, type RecordType } from "../queries";
import type { MemberClub } from "../types";
import type { MyRecordChart } from "./periods";

export interface RecordFilter {
  memberId: number | undefined;
  type: RecordType;
  /** With the type "club". */
  club?: MemberClub;
}

const practiceFlags: Record<RecordType, string> = {
  all: "A",
  practice: "T",
  "all-clubs": "F",
  club: "F",
};

/** Another filter's answer keeps its place until the new one is there, another member's never does. */
const ofSameMember =
  (memberId: string) =>
  <Data>(shown: Data | undefined, query?: { queryKey: readonly unknown[] }) => {
    const body = query?.queryKey.at(-1);
    const isSame = typeof body === "object" && body !== null && "ot_mb_idx" in body;
    return isSame && body.ot_mb_idx === memberId ? shown : undefined;
  };

export function useRecordChart({ memberId, type, club }: RecordFilter) {
  const ot_mb_idx = String(memberId);
  const body = { club_idx: club?.club_idx ?? null, isPractice: practiceFlags[type], ot_mb_idx };
  return useQuery({
    queryKey: MY_QUERY_KEYS.chart(body),
    queryFn: async () =>
      (await apiClient.post<ApiBody<{ my_record: MyRecordChart }>>("my/record", body)).data
        .my_record,
    placeholderData: ofSameMember(ot_mb_idx),
    enabled: Boolean(memberId),
  });
}

export function useRecordList({ memberId, type, club }: RecordFilter) {
  const ot_mb_idx = String(memberId);
  const body = { ot_mb_idx, type, ...(club && { club_idx: club.club_idx }) };
  return useQuery({
    ...latestRecords(memberId, body),
    placeholderData: ofSameMember(ot_mb_idx),
  });
}

/** Takes the lane games off a club's game; its typed scores stay. */
export function useRemoveLaneGames() {
  return useMutation({
    mutationFn: (record_idx: string | undefined) =>
      apiClient.post("lps/record/delete", { record_idx }),
    onSuccess: () => void refreshRecords(),
  });
}
