/*
 * Fetches a survey by its pg_idx and sends the answers to one. The response is reshaped on the way
 * in, so a missing description becomes an empty string and a missing qa_list an empty list.
 */
import { queryOptions } from "@tanstack/react-query";

import { apiClient } from "@/core/api/client";
import { useMutation } from "@/core/mutation";
import type { Id } from "@/core/wire";

import type { Survey, SurveyAnswer, SurveyRequest, SurveySubmission } from "./types";

/** Questions are asked for once a visit: they must not change under a form that is being filled in. */
export const oncePerVisit = { staleTime: Infinity, gcTime: 0 };

/**
 * The id is turned into text for the key, so 7 and "7" share one cache entry, while the request
 * carries it as given.
 */
export const surveyQuery = (pg_idx: Id | undefined) =>
  queryOptions({
    ...oncePerVisit,
    queryKey: ["polls", String(pg_idx)],
    async queryFn(): Promise<Survey> {
      const { data } = await apiClient.post<SurveyAnswer, SurveyRequest>("/poll/detail", {
        pg_idx,
      });
      return {
        detail: { title: data.poll.title, description: data.poll.description ?? "" },
        qaList: data.qa_list ?? [],
      };
    },
  });

export const useSubmitSurvey = () =>
  useMutation<unknown, SurveySubmission>({
    once: true,
    mutationFn: (submission) => apiClient.post<unknown, SurveySubmission>("poll/apply", submission),
    already: () => undefined,
  });
