import { queryOptions } from "@tanstack/react-query";

import { LessonApiClient } from "@/core/api/client";
import { queryClient } from "@/core/query";

import type { LessonRegistration, LessonSetting } from "./types";

/** Reaches all that a registration, an order or a date changes. */
export const LESSONS = ["lessons"];

/** An answer that is no list counts as an empty one. */
export async function fetchList<Item>(path: string): Promise<Item[]> {
  const answer = await LessonApiClient.get<Item[] | undefined>(path);
  return Array.isArray(answer) ? answer : [];
}

export const fetchLessonSetting = () => LessonApiClient.get<LessonSetting | undefined>("/setting");

export const registrationsQuery = () =>
  queryOptions({
    queryKey: [...LESSONS, "registrations"],
    queryFn: () => fetchList<LessonRegistration>("classes/regist"),
  });

/** After a change of a registration, an order or a date. */
export const invalidateLessons = () => queryClient.invalidateQueries({ queryKey: LESSONS });
