import { queryOptions, type UseQueryResult } from "@tanstack/react-query";

import { queryClient } from "@/core/query";
import type { LikeUpdate } from "@/core/store/slices/likeUpdateReducer";
import { getLocation, onDialogSettings } from "@/core/utils/position";
import type { Id } from "@/core/wire";

import { fetchList, LESSONS } from "../queries";
import type { LessonLike, LessonStyle, NearbyLesson } from "../types";

/** Apart from `LESSONS`: a search asks for the position, which a payment is no reason to do. */
const SEARCHES = ["nearby-lessons", "search"];

class NoPosition extends Error {}

let hasOfferedSettings = false;

/** The settings are offered once a visit of the lessons, though each search asks for the position. */
export function beginVisit(): void {
  hasOfferedSettings = false;
}

function offerSettingsOnce(): void {
  if (!hasOfferedSettings) onDialogSettings();
  hasOfferedSettings = true;
}

/** Whether the server failed a search. Without a position there is just nothing nearby. */
export const hasSearchFailed = ({ isError, error }: UseQueryResult) =>
  isError && !(error instanceof NoPosition);

/** Fails without a request when the phone cannot tell where it is. */
export async function searchLessons(encodedFilter: string): Promise<NearbyLesson[]> {
  const { latitude, longitude } = await getLocation(offerSettingsOnce).catch((cause: unknown) => {
    throw new NoPosition("The position is unknown.", { cause });
  });
  const filter = encodedFilter && `&${encodedFilter}`;
  return fetchList(`teachers?latitude=${latitude}&longitude=${longitude}${filter}`);
}

/** The viewer is part of the key because the answer says what they like. */
export const searchQuery = (encodedFilter: string, viewer?: string) =>
  queryOptions({
    queryKey: [...SEARCHES, encodedFilter, viewer],
    queryFn: () => searchLessons(encodedFilter),
    refetchOnWindowFocus: false,
  });

export const stylesQuery = () =>
  queryOptions({
    queryKey: [...LESSONS, "styles"],
    queryFn: () => fetchList<LessonStyle>("classes/styles"),
  });

/** Only the search tells what a member likes: nothing is known of a lesson that no open one has found. */
export async function refetchLike(classId: Id): Promise<LessonLike | undefined> {
  await queryClient.refetchQueries({ queryKey: SEARCHES }, { throwOnError: true });
  const lesson = queryClient
    .getQueriesData<NearbyLesson[]>({ queryKey: SEARCHES })
    .flatMap(([, lessons]) => lessons ?? [])
    .find(({ id }) => String(id) === String(classId));
  return lesson && { like: lesson.liked, likes: lesson.likes };
}

export function applyLike({ classId, liked, likes }: LikeUpdate): void {
  queryClient.setQueriesData<NearbyLesson[]>({ queryKey: SEARCHES }, (lessons) =>
    lessons?.map((lesson) =>
      String(lesson.id) === String(classId) ? { ...lesson, liked, likes } : lesson,
    ),
  );
}
