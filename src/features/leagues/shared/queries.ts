/*
 * Describes three reads for the query cache: the member's registration step, the competition
 * behind a post and the post's push advertisement request. Each turns an empty answer into a kind
 * or null, since TanStack Query treats undefined from a query function as a failure.
 */
import { queryOptions } from "@tanstack/react-query";

import { apiClientV2, failureOf } from "@/core/api/client";
import { QUERY_KEY } from "@/core/query";
import { parseId, type Id } from "@/core/wire";

import type { LeagueRegisterStatus, PostCompetition, PushAdRequest } from "../types";

/**
 * Only "unpaid" and "paid" carry a status, so the kind has to be narrowed before the groups are
 * read.
 */
export type RegisterStep =
  { kind: "none" | "apply" | "closed" } | { kind: "unpaid" | "paid"; status: LeagueRegisterStatus };

/** "NOT_FOUND" and "CLOSED" are ordinary answers. Any other failure leaves the step that was known. */
export const registerStepQuery = (id: number) =>
  queryOptions({
    queryKey: QUERY_KEY.LEAGUES(id).REGISTER.status,
    async queryFn(): Promise<RegisterStep> {
      const path = `competitions/${id}/register/status`;
      try {
        const { data: status } = await apiClientV2.get<LeagueRegisterStatus | undefined>(path);
        // With no payment and two groups the step is "unpaid", and ApplyPill shows (2).
        return status ? { kind: status.payment ? "paid" : "unpaid", status } : { kind: "none" };
      } catch (error) {
        const { errorCode } = failureOf(error);
        if (errorCode === "NOT_FOUND") return { kind: "apply" };
        if (errorCode === "CLOSED") return { kind: "closed" };
        throw error;
      }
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

/**
 * The common start of the request keys: invalidating by it reaches the entries of all posts.
 */
export const PUSH_AD_REQUESTS = ["notifications", "request"];

/**
 * Number() in the key lets "12" and 12 share one entry.
 */
export const pushAdRequestQuery = (postId: Id) =>
  queryOptions({
    queryKey: [...PUSH_AD_REQUESTS, Number(postId)],
    queryFn: async () => {
      const { data } = await apiClientV2.get<PushAdRequest | undefined>("/notifications/request", {
        params: { postId },
      });
      // With || an empty string becomes null too.
      return data || null;
    },
  });
