import { useQuery } from "@tanstack/react-query";
import { useEffect, useEffectEvent, useState } from "react";

import { useAuth } from "@/core/session/useAuth";
import { useInfiniteList } from "@/ui/lists/useInfiniteList";

import { firstFilter, NEARBY, type Filter } from "./filter";
import { fetchCenters, nearbyQuery, regionKey, useLocate } from "./queries";
import type { CenterListRequest, ManagedCenter } from "./types";

/** A filter as one tap asked for it. The turn is in the cache key, which drops earlier answers. */
type Asked = Filter & { turn: number };

/** The rows of the centres tab: those near the phone, or those of a region. */
export function useCenterList() {
  const first: Asked = { ...firstFilter, turn: 0 };
  const [nearbyFilter, setNearbyFilter] = useState(first);
  const [regionFilter, setRegionFilter] = useState<Asked>();
  const filter =
    regionFilter && regionFilter.turn > nearbyFilter.turn ? regionFilter : nearbyFilter;

  const { position, hasLocation, isLocating, locate } = usePosition();
  const request = ({ location, sort, sort_arrow }: Filter, page = 1): CenterListRequest => ({
    ...position,
    location,
    sort,
    sort_arrow,
    page,
  });

  const nearby = useNearby(request(nearbyFilter), nearbyFilter.turn, hasLocation && !isLocating);
  const region = useInfiniteList({
    queryKey: regionKey(regionFilter?.turn ?? 0),
    getPage: async (page, signal) =>
      (await fetchCenters(request(regionFilter ?? first, page), signal)).rows,
    idOf: (center) => center.center_idx,
    enabled: regionFilter !== undefined,
  });

  function load(next: Filter) {
    const asked = { ...next, turn: filter.turn + 1 };
    if (next.location !== NEARBY) return setRegionFilter(asked);
    setNearbyFilter(asked);
    locate();
  }

  return { filter, load, hasLocation, nearby, region };
}

/** Looks the position up at once, and again on request. The last one found outlasts a failure. */
function usePosition() {
  const [position, setPosition] = useState({ lat: 0, long: 0 });
  const [hasLocation, setHasLocation] = useState(false);
  const lookup = useLocate();

  function locate() {
    lookup.mutate(undefined, {
      onSuccess({ latitude, longitude }) {
        setPosition({ lat: latitude, long: longitude });
        setHasLocation(true);
      },
      onError: () => setHasLocation(false),
    });
  }
  const onMount = useEffectEvent(locate);
  useEffect(() => onMount(), []);

  return { position, hasLocation, isLocating: lookup.isPending, locate };
}

/** The last answer stays while the next is on its way, and when that fails. */
function useNearby(request: CenterListRequest, turn: number, isReady: boolean) {
  const { state, user } = useAuth();
  const memberId = user?.member_idx;
  const query = useQuery({
    ...nearbyQuery(request, turn, memberId),
    enabled: isReady && state !== "restoring",
  });

  const [answer, setAnswer] = useState(query.data);
  const [manages, setManages] = useState<ManagedCenter[]>([]);
  if (query.data && query.data !== answer) {
    setAnswer(query.data);
    const isSameMember = answer !== undefined && answer.memberId === query.data.memberId;
    if (!query.data.isSorted || !isSameMember) setManages(query.data.manages);
  }

  return {
    rows: answer?.rows ?? [],
    dong: answer?.dong ?? "",
    manages: answer && answer.memberId === memberId ? manages : [],
    isLoading: query.isFetching,
    isEmpty: query.data?.rows.length === 0,
    isFailed: query.isError && !query.isFetching,
    error: query.error,
    retry: () => void query.refetch(),
  };
}
