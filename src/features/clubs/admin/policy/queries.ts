import { useQuery } from "@tanstack/react-query";

import { apiClient, apiClientV2 } from "@/core/api/client";
import { useMutation } from "@/core/mutation";
import { QUERY_KEY, queryClient } from "@/core/query";
import { flash } from "@/core/utils/flash";

import {
  clubQuery,
  fetchClub,
  fetchHandicapSetting,
  handicapPolicyQuery,
  handicapSettingQuery,
  invalidateClub,
  useClub,
} from "../../queries";
import type { BaseAveragePeriod, Club, ClubMember, HandicapInclusion } from "../../types";
import { withChange } from "./rules";
import type {
  BaseAverageUpdate,
  HandicapChange,
  InclusionUpdate,
  OwnAverage,
  OwnHandicap,
} from "./types";

// A policy is shown with the changes that are still on their way, so a refused one goes back by
// itself. A saved one reloads the whole club: member lists, rankings and scoreboards follow from it.

export function useHandicapPolicy(clubId: number) {
  const options = handicapPolicyQuery(clubId);
  const { data, isError, error, refetch } = useQuery(options);
  const { mutate, pending } = useMutation({
    queue: true,
    // Only changes of the same switch or slider wait for each other.
    keyOf: (change: HandicapChange) => [change.type, ...Object.keys(change)].join(),
    mutationFn: (change) =>
      apiClientV2.patch<unknown, HandicapChange>(`clubs/${clubId}/handicaps`, change),
    reload: () => invalidateClub(clubId),
    onSuccess: (_, change) =>
      queryClient.setQueryData(options.queryKey, (saved) => saved && withChange(saved, change)),
  });
  const policy = data && pending.reduce(withChange, data);
  return { policy, change: mutate, isError, error, refetch };
}

export interface BaseAveragePolicy {
  baseAveragePeriod: BaseAveragePeriod;
  baseAverageGameCount: number;
}

const averagePolicyOf = ({ baseAveragePeriod, baseAverageGameCount }: Club) =>
  baseAveragePeriod && baseAverageGameCount
    ? { baseAveragePeriod, baseAverageGameCount }
    : undefined;

export function useBaseAveragePolicy(clubId: number) {
  const { club } = useClub(clubId);
  const saved = club && averagePolicyOf(club);
  const { mutate, pending, isPending } = useMutation({
    queue: true,
    async mutationFn(change: Partial<BaseAveragePolicy>) {
      const policy = { ...saved, ...averagePolicyOf(await fetchClub(clubId)), ...change };
      await apiClient.post<unknown, BaseAverageUpdate>("club/admin/avr/update", {
        club_idx: String(clubId),
        defalut_avr_date: policy.baseAveragePeriod,
        default_avr_game: policy.baseAverageGameCount,
      });
      return policy;
    },
    reload: () => invalidateClub(clubId),
    onSuccess: (policy) =>
      queryClient.setQueryData(
        clubQuery(clubId).queryKey,
        (club) => club && { ...club, ...policy },
      ),
  });
  const policy =
    saved && pending.reduce<BaseAveragePolicy>((known, change) => ({ ...known, ...change }), saved);
  return { policy, change: mutate, isSaving: isPending };
}

export function useUpdateHandiData(clubId: number) {
  const { queryKey } = handicapSettingQuery(clubId);
  const { mutate } = useMutation({
    queue: true,
    async mutationFn(include: HandicapInclusion) {
      // What is left out stays as it is, so the choice can do without the rest.
      const stored = await fetchHandicapSetting(clubId).catch(() => undefined);
      const setting = { ...stored, club_idx: String(clubId), include };
      await apiClient.post<unknown, InclusionUpdate>("club/admin/handicap/modify", setting);
      await queryClient.cancelQueries({ queryKey });
      return setting;
    },
    reload() {
      void queryClient.invalidateQueries({ queryKey });
      // The policy carries the same choice.
      void queryClient.invalidateQueries({ queryKey: QUERY_KEY.CLUB(clubId).HANDICAPS });
    },
    onSuccess: (setting) => queryClient.setQueryData(queryKey, setting),
  });
  return { updateRecordType: mutate };
}

function useSaveOwnFigure(
  member: ClubMember,
  send: (ids: { club_idx: string; clubmb_idx: string }, text: string) => Promise<unknown>,
) {
  return useMutation({
    once: true,
    mutationFn: (text: string) =>
      send({ club_idx: String(member.clubId), clubmb_idx: String(member.id) }, text),
    reload: () => invalidateClub(member.clubId),
    onSuccess: () => flash("수정되었습니다."),
  });
}

/** With the empty text the club's policy holds again. */
export const useSaveOwnHandicap = (member: ClubMember) =>
  useSaveOwnFigure(member, (ids, text) =>
    apiClient.post<unknown, OwnHandicap>("club/admin/member/handicap", {
      ...ids,
      member_handi: text.replace(".", ""),
    }),
  );

/** With the empty text the club's policy holds again. */
export const useSaveOwnAverage = (member: ClubMember) =>
  useSaveOwnFigure(member, (ids, member_aver) =>
    apiClient.post<unknown, OwnAverage>("club/admin/member/average", { ...ids, member_aver }),
  );
