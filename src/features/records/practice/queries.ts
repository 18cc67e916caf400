import { queryOptions } from "@tanstack/react-query";

import { type ApiBody, apiClient, messageOf, wasAnswered } from "@/core/api/client";
import { useMutation } from "@/core/mutation";
import { flash } from "@/core/utils/flash";

import {
  fetchLanes,
  fetchPractices,
  invalidateRecords,
  listedRecords,
  searchLaneGames,
} from "../queries";
import { playedGames } from "../shared/score";
import type { ScoreRecord } from "../types";
import type {
  CenterProposal,
  NewPractice,
  PracticeAnswer,
  PracticeId,
  PracticeRecord,
  PracticeUpdate,
} from "./types";

/** For what fills a form: fetched at every opening, and never again while the member types. */
const oncePerForm = { staleTime: Infinity, gcTime: 0 };

const normalizePractice = (practice: PracticeAnswer): PracticeRecord => ({
  ...practice,
  center_idx: String(practice.center_idx || ""),
  center_name: practice.center_name ?? "",
  memo: practice.memo ?? "",
  bname: practice.bname ?? "",
  intime: practice.intime ?? null,
  endtime: practice.endtime ?? null,
  lpsData: practice.lpsData ?? [],
});

export const practiceQuery = (pgr_seq: number) =>
  queryOptions({
    ...oncePerForm,
    queryKey: ["practice", pgr_seq],
    queryFn: async () => {
      type Answer = ApiBody<PracticeAnswer>;
      const { data } = await apiClient.post<Answer, PracticeId>("my/practice/info", { pgr_seq });
      return normalizePractice(data);
    },
  });

/** The centre that the server proposes for a new practice. */
export const centerProposalQuery = () =>
  queryOptions({
    ...oncePerForm,
    queryKey: ["practice", "center"],
    queryFn: async () =>
      (await apiClient.post<ApiBody<CenterProposal | null>>("my/practice/center")).data ?? null,
  });

/** The lane numbers of a centre. A refusal means that its lanes are not linked; the form says so. */
export const useFetchLanes = () =>
  useMutation({
    mutationFn: fetchLanes,
    keyOf: ({ center_idx, game_date }) => `${center_idx} ${game_date}`,
    errorMessage: (error) => (wasAnswered(error) ? undefined : messageOf(error)),
  });

export const useSearchLaneGames = () =>
  useMutation({
    mutationFn: searchLaneGames,
  });

const sidxsOf = (games: NewPractice["lpsData"]) => games.map(({ sidx }) => String(sidx)).sort();

const holds = (record: ScoreRecord, practice: NewPractice) =>
  practice.is_lps === "T"
    ? sidxsOf(record.lpsData).join() === sidxsOf(practice.lpsData).join()
    : JSON.stringify(playedGames(record)) === JSON.stringify(playedGames(practice));

/** Finds a new practice by its games. One with the same games that was listed before is another. */
async function lookForPractice(practice: NewPractice, added?: string) {
  const listed = new Set(listedRecords().map(({ pgr_seq }) => pgr_seq));
  if (added) listed.delete(added);
  return async () => {
    const practices = await fetchPractices(practice.game_date);
    return practices.find((record) => !listed.has(record.pgr_seq) && holds(record, practice))
      ?.pgr_seq;
  };
}

/** Updates the practice `pgr_seq`, or adds a new one. */
export const useSavePractice = (pgr_seq?: number) =>
  useMutation<string | undefined, NewPractice>({
    look: pgr_seq ? undefined : lookForPractice,
    async mutationFn(practice, added) {
      const stored = pgr_seq ?? added;
      if (stored) {
        const update = { ...practice, pgr_seq: stored };
        await apiClient.post<unknown, PracticeUpdate>("my/practice/update", update);
      } else await apiClient.post<unknown, NewPractice>("my/practice/insert", practice);
      return added;
    },
    once: true,
    errorMessage(error, { is_lps }) {
      // There is no message after an expired login.
      const message = messageOf(error);
      return message && is_lps === "T" ? "잘못된 기록입니다." : message;
    },
    reload: invalidateRecords,
    onSuccess: () => flash(pgr_seq ? "기록이 변경되었습니다." : "기록이 등록되었습니다."),
  });
