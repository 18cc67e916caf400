import { queryOptions } from "@tanstack/react-query";

import { apiClientV2 } from "@/core/api/client";
import { QUERY_KEY } from "@/core/query";
import { parseId, type Id } from "@/core/wire";

import type { LeagueRegisterStatus, PostCompetition, PushAdRequest } from "../types";

/** "NOT_FOUND" and "CLOSED" are ordinary answers, so a failure is not tried again. */
export const registerStatusQuery = (id: number) =>
  queryOptions({
    queryKey: QUERY_KEY.LEAGUES(id).REGISTER.status,
    queryFn: async () => {
      const path = `competitions/${id}/register/status`;
      return (await apiClientV2.get<LeagueRegisterStatus | undefined>(path)).data || null;
    },
    retry: false,
  });

/** The id of the competition that a post announces, or null. */
export const postCompetitionQuery = (postId: Id) =>
  queryOptions({
    queryKey: ["competitionId", Number(postId)],
    queryFn: async () => {
      const { data } = await apiClientV2.get<PostCompetition | undefined>(
        "/posts/competitions/available",
        { params: { postId } },
      );
      return parseId(data?.id) ?? null;
    },
  });

export const PUSH_AD_REQUESTS = ["notifications", "request"];

export const pushAdRequestQuery = (postId: Id) =>
  queryOptions({
    queryKey: [...PUSH_AD_REQUESTS, Number(postId)],
    queryFn: async () => {
      const { data } = await apiClientV2.get<PushAdRequest | undefined>("/notifications/request", {
        params: { postId },
      });
      return data || null;
    },
  });
