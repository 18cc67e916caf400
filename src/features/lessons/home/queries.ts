/*
 * Supplies the home tab with the nearby count, the running lessons and the lookup of a paid order.
 */
import { queryOptions } from "@tanstack/react-query";

import { LessonApiClient } from "@/core/api/client";

import { fetchList, LESSONS } from "../queries";
import { searchLessons } from "../search/queries";
import type { CurrentLesson, OrderLookup } from "../types";

export const nearbyCountQuery = () =>
  queryOptions({
    queryKey: ["nearby-lessons", "count"],
    // Runs a whole search and keeps only the number of results.
    queryFn: async () => (await searchLessons("")).length,
    refetchOnWindowFocus: false,
  });

export const currentLessonsQuery = () =>
  queryOptions({
    queryKey: [...LESSONS, "current"],
    queryFn: () => fetchList<CurrentLesson>("/students/classes"),
  });

/**
 * Encoding keeps a code with a slash within one path segment.
 */
export const lookUpOrder = (code: string) =>
  LessonApiClient.get<OrderLookup | undefined>(`orders/code/${encodeURIComponent(code)}`);
