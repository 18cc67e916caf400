/*
 * Defines the requests of a quiz: its record, the pages of its winners, the check of an answer and
 * the claim of the reward. The keys start with the mission id, so the data of two missions stay
 * apart.
 */
import { queryOptions } from "@tanstack/react-query";

import { apiClientV2 } from "@/core/api/client";
import { useMutation } from "@/core/mutation";
import { getBluePinInfo } from "@/core/store/slices/bluepinInfo";
import { useAppDispatch } from "@/core/store/store";
import type { Id } from "@/core/wire";

import type { QuizAnswerResult, QuizInfo, QuizReward, QuizRewardClaim, QuizWinner } from "./types";

export const quizQuery = (missionId: number) =>
  queryOptions({
    queryKey: ["missions", missionId, "quiz", "info"],
    queryFn: async () => (await apiClientV2.get<QuizInfo>(`missions/${missionId}/quiz`)).data,
    gcTime: 0,
  });

export const quizWinners = (missionId: number, name: string) => ({
  queryKey: ["missions", missionId, "quiz", "winners", { name }],
  getPage: async (page: number) => {
    // URLSearchParams encodes the name, so a search for "a&b" stays one parameter.
    const query = new URLSearchParams({ page: String(page), name });
    const path = `/missions/${missionId}/quiz/winners?${query.toString()}`;
    return (await apiClientV2.get<QuizWinner[]>(path)).data;
  },
  idOf: (winner: QuizWinner) => `reward_ranking_${winner.nickName}_${winner.name}`,
});

export const useCheckAnswer = (missionId: number) =>
  useMutation({
    mutationFn: async (answer: string): Promise<QuizAnswerResult> => {
      // Encoded or not, these two would lead the request to another path.
      if (answer === "." || answer === "..")
        return { result: "정답이 아닙니다.", isCorrect: false, isExist: true };
      // Encoding keeps the answer within one path segment: "1/2" is sent as "1%2F2".
      const path = `missions/${missionId}/quiz/answer/${encodeURIComponent(answer)}`;
      return (await apiClientV2.get<QuizAnswerResult>(path)).data;
    },
  });

export function useClaimReward(missionId: number) {
  const dispatch = useAppDispatch();
  return useMutation({
    mutationFn: async (quizId: Id) =>
      (
        await apiClientV2.post<QuizReward, QuizRewardClaim>(`missions/${missionId}/quiz/reward`, {
          quizId,
        })
      ).data,
    // Runs after a failure too, since a claim may have been paid although its response was lost;
    // the shown balance is then still renewed.
    onSettled: () => dispatch(getBluePinInfo()),
  });
}
