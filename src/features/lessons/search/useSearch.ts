/*
 * Runs the search for a filter, remembers which filter was answered last, and writes likes changed
 * elsewhere into the cached results.
 */
import { useIsFocused } from "@react-navigation/native";
import { useQuery } from "@tanstack/react-query";
import { useEffect, useEffectEvent, useState } from "react";

import { useUser } from "@/core/session/useAuth";
import { updateLike } from "@/core/store/slices/likeUpdateReducer";
import { store, useAppSelector } from "@/core/store/store";

import { encodeFilter, type LessonFilter } from "./filter";
import { applyLike, hasSearchFailed, searchQuery } from "./queries";

/** The lessons for a filter. While its search runs, or when it fails, the last answer stays. */
export function useSearch(filter: LessonFilter) {
  const viewer = useUser()?.member_idx;
  const wanted = encodeFilter(filter);
  const search = useQuery(searchQuery(wanted, viewer));
  const [answered, setAnswered] = useState(wanted);
  // Setting state while rendering makes React render again at once. Going from "a" to "ab",
  // answered stays "a" until "ab" has data.
  if (search.data && answered !== wanted) setAnswered(wanted);
  // Disabled, so it just reads the cache under the answered key, where applied likes show up too.
  const { data: lessons } = useQuery({ ...searchQuery(answered, viewer), enabled: false });

  // The position may have been allowed since.
  const isFocused = useIsFocused();
  // An effect event sees the latest search without being a dependency, so the repeat comes with
  // focus and not with each failure.
  const repeatFailedSearch = useEffectEvent(() => {
    if (search.isError) void search.refetch();
  });
  useEffect(() => {
    if (isFocused) repeatFailedSearch();
  }, [isFocused]);

  const likeUpdate = useAppSelector((state) => state.likeUpdateReducer.likeUpdate);
  useEffect(() => {
    if (!likeUpdate) return;
    applyLike(likeUpdate);
    store.dispatch(updateLike(null));
  }, [likeUpdate]);

  return {
    lessons,
    isLoading: !lessons && search.isPending,
    hasFailed: hasSearchFailed(search),
    error: search.error,
    refetch: search.refetch,
  };
}
