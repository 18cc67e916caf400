/*
 * Loads the status of a registration and changes one of its schedules, writing the answer straight
 * into the cached status so that the page updates without a reload.
 */
import { queryOptions } from "@tanstack/react-query";

import { LessonApiClient, wasAnswered } from "@/core/api/client";
import { useMutation } from "@/core/mutation";
import { queryClient } from "@/core/query";
import { flash } from "@/core/utils/flash";
import type { Id } from "@/core/wire";

import { LESSONS } from "../queries";
import type { LessonCompletion, LessonConfirmation, LessonSchedule, LessonStatus } from "./types";

export const statusQuery = (classRegistId: number | undefined) =>
  queryOptions({
    queryKey: [...LESSONS, "status", classRegistId],
    // Not run for an undefined or zero id, so neither ends up in the path.
    queryFn: () => LessonApiClient.get<LessonStatus>(`students/regist/${classRegistId}`),
    enabled: Boolean(classRegistId),
  });

/**
 * Each key is also the last part of the request's path, so renaming one changes the address.
 * `change` is both the body sent and what the cache is given.
 */
const steps = {
  confirm: { change: { confirm: true }, toast: "일정을 수락했습니다." },
  complete: { change: { complete: true }, toast: "레슨을 완료했습니다." },
} as const;

/** Accepts a lesson's date, or marks the lesson as done. */
export function useScheduleStep(classRegistId: number | undefined, step: keyof typeof steps) {
  const { change, toast } = steps[step];
  return useMutation({
    mutationFn: (id: Id) =>
      LessonApiClient.patch<LessonSchedule, LessonConfirmation | LessonCompletion>(
        `students/schedules/${id}/${step}`,
        change,
      ),
    keyOf: (id) => id,
    onSuccess(answer) {
      // Ids are compared as strings, so 12 and "12" match. `change` is spread last, so its flag is
      // true whatever the answer holds.
      const replaced = (schedule: LessonSchedule) =>
        String(schedule.id) === String(answer.id) ? { ...answer, ...change } : schedule;
      // With no status in the cache the updater returns undefined, and nothing is written.
      queryClient.setQueryData(
        statusQuery(classRegistId).queryKey,
        (status) => status && { ...status, schedules: status.schedules?.map(replaced) },
      );
      flash(toast);
    },
    onError(error) {
      // Without an answer the server may or may not have made the change, so the status is fetched
      // again; an answered error leaves the cache as it is.
      if (!wasAnswered(error))
        void queryClient.invalidateQueries({ queryKey: statusQuery(classRegistId).queryKey });
    },
  });
}
