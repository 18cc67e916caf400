/*
 * Loads one lesson for its page, and applies for one of its packages with a toast on success.
 */
import { queryOptions } from "@tanstack/react-query";

import { LessonApiClient } from "@/core/api/client";
import { useMutation } from "@/core/mutation";
import { flash } from "@/core/utils/flash";

import { invalidateLessons, LESSONS } from "../queries";
import type { Lesson, LessonApplication, LessonProduct } from "../types";

/**
 * The key starts with `LESSONS`, so an invalidation by that prefix reaches this page too.
 */
export const lessonQuery = (id: number) =>
  queryOptions({
    queryKey: [...LESSONS, "page", id],
    queryFn: () => LessonApiClient.get<Lesson>(`classes/${id}`),
  });

export const useRegistClass = ({ id, centerId }: Lesson) =>
  useMutation<unknown, LessonProduct>({
    // The lesson's id goes both into the path and into the body.
    mutationFn: (product) =>
      LessonApiClient.post<unknown, LessonApplication>(`classes/${id}/regist`, {
        classProductId: product.id,
        classId: id,
        centerId,
      }),
    already: () => true,
    reload: invalidateLessons,
    onSuccess: () => flash("레슨 신청이 완료되었습니다."),
  });
