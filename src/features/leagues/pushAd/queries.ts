/*
 * Loads what the push form needs, the ranges with their prices and the terms, and sends the
 * finished form. A successful load never yields undefined, so the screens can take undefined to
 * mean that nothing has arrived yet.
 */
import { queryOptions } from "@tanstack/react-query";

import { apiClientV2 } from "@/core/api/client";
import { useMutation } from "@/core/mutation";
import { queryClient } from "@/core/query";
import type { Id } from "@/core/wire";

import { PUSH_AD_REQUESTS } from "../shared/queries";
import type { PushAdApplication, PushRangeOption } from "../types";
import type { PushForm } from "./form";

/**
 * The centre is part of the key, so the ranges of one centre are never shown for another.
 */
export const pushRangesQuery = (centerId: number) =>
  queryOptions({
    queryKey: ["center", "notification", "range", { centerId }],
    // A query function must not resolve to undefined, so a missing body becomes an empty list.
    queryFn: async () => {
      const path = `centers/${centerId}/notification-users`;
      return (await apiClientV2.get<PushRangeOption[] | undefined>(path)).data ?? [];
    },
  });

export const pushTermsQuery = () =>
  queryOptions({
    queryKey: ["terms", "notification-request"],
    queryFn: async () =>
      (await apiClientV2.get<string | undefined>("notifications/request-terms")).data ?? "",
  });

export const useApplyForPush = (postId: Id) =>
  useMutation({
    // Translates the form into the names of the request: `copy` is sent as `content` and
    // `pushRange` as `range`. The days go out as the plain strings the form holds.
    mutationFn: (form: PushForm) =>
      apiClientV2.put<unknown, PushAdApplication>("notifications/request", {
        type: "league",
        postId,
        title: form.title,
        content: form.copy,
        additional: {
          sendAt: form.pushStartedAt,
          registAt: form.registStartedAt,
          startAt: form.startedAt,
          range: form.pushRange,
        },
      }),
    once: true,
    errorMessage: "오류가 발생했습니다",
    // `void` drops the promise, so whoever calls this has nothing to wait for.
    reload: () => void queryClient.invalidateQueries({ queryKey: PUSH_AD_REQUESTS }),
  });
