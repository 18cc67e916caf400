import { queryOptions } from "@tanstack/react-query";

import { LessonApiClient, wasAnswered } from "@/core/api/client";
import { useMutation } from "@/core/mutation";
import { queryClient } from "@/core/query";
import { flash } from "@/core/utils/flash";
import type { Id } from "@/core/wire";

import { LESSONS } from "../queries";
import type { LessonSchedule, LessonStatus } from "./types";

export const statusQuery = (classRegistId: number | undefined) =>
  queryOptions({
    queryKey: [...LESSONS, "status", classRegistId],
    queryFn: () => LessonApiClient.get<LessonStatus>(`students/regist/${classRegistId}`),
    enabled: Boolean(classRegistId),
  });

const toasts = { confirm: "일정을 수락했습니다.", complete: "레슨을 완료했습니다." };

/** Accepts a lesson's date, or marks the lesson as done. */
export const useScheduleStep = (classRegistId: number | undefined, step: keyof typeof toasts) =>
  useMutation({
    mutationFn: (id: Id) =>
      LessonApiClient.patch<LessonSchedule>(`students/schedules/${id}/${step}`, { [step]: true }),
    keyOf: (id) => id,
    onSuccess(answer) {
      const replaced = (schedule: LessonSchedule) =>
        String(schedule.id) === String(answer.id) ? { ...answer, [step]: true } : schedule;
      queryClient.setQueryData(
        statusQuery(classRegistId).queryKey,
        (status) => status && { ...status, schedules: status.schedules?.map(replaced) },
      );
      flash(toasts[step]);
    },
    onError(error) {
      if (!wasAnswered(error))
        void queryClient.invalidateQueries({ queryKey: statusQuery(classRegistId).queryKey });
    },
  });
