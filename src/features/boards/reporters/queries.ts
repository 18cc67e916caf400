/*
 * Holds the server calls of the reporters' board: its pages, the questions of the application and
 * the sending of it. Both reads replace missing or null data with an empty list, so the screens
 * can tell "nothing there" from a request that failed.
 */
import { queryOptions } from "@tanstack/react-query";

import { apiClient } from "@/core/api/client";
import type { PageRequest } from "@/core/api/types";
import { useMutation } from "@/core/mutation";
import { QUERY_KEY } from "@/core/query";
import type { PostPages } from "@/features/posts/shared/board/queries";

import { oncePerVisit } from "../surveys/queries";
import type { ReporterApplication, ReporterListAnswer, ReporterQuestionsAnswer } from "./types";

/**
 * The key extends `QUERY_KEY.BOARDS`, so invalidating that prefix reaches this list as well.
 */
export const reporterPages: PostPages = {
  queryKey: [...QUERY_KEY.BOARDS, "reporters"],
  async getPage(page) {
    const path = "board/reporter/couponlist";
    const answer = await apiClient.post<ReporterListAnswer, PageRequest>(path, { page });
    return answer.data?.aPostList ?? [];
  },
};

/** Fails for a member who may not apply now. */
export const reporterQuestionsQuery = () =>
  queryOptions({
    ...oncePerVisit,
    queryKey: ["polls", "reporter"],
    queryFn: async () =>
      (await apiClient.post<ReporterQuestionsAnswer>("reporter/detail")).data?.qa_list ?? [],
  });

export const useApplyAsReporter = () =>
  useMutation<unknown, ReporterApplication>({
    once: true,
    mutationFn: (application) =>
      apiClient.post<unknown, ReporterApplication>("reporter/apply", application),
    already: () => undefined,
  });
