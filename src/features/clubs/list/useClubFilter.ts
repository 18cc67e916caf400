import { useEffect, useEffectEvent, useState } from "react";

import { getLocation } from "@/core/utils/position";

import { chooseLocation, firstFilter, NEAR, RECOMMEND, toggleSort, withPosition } from "./filter";
import type { ClubSort } from "./types";

/** What the club list is asked for. It opens on the clubs nearby. */
export function useClubFilter() {
  const [filter, setFilter] = useState(firstFilter);
  const [hasLookupEnded, setLookupEnded] = useState(false);

  function locate(askedBy: string) {
    void getLocation()
      .then((position) => setFilter((held) => withPosition(held, position, askedBy)))
      // The list carries on with the last position, or with none.
      .catch(() => undefined)
      .then(() => setLookupEnded(true));
  }

  const locateAtFirst = useEffectEvent(() => locate(NEAR));
  useEffect(() => locateAtFirst(), []);

  return {
    filter,
    hasLookupEnded,
    changeLocation: (location: string) => {
      setFilter((held) => chooseLocation(held, location));
      if (location === NEAR || location === RECOMMEND) locate(location);
    },
    changeSort: (sort: ClubSort) => setFilter((held) => toggleSort(held, sort)),
  };
}
