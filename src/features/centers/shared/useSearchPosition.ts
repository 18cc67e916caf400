import { useEffect, useEffectEvent, useState } from "react";

import { getLocation } from "@/core/utils/position";

/** Looks for the phone's position. The first lookup to end stops the wait; any success gives the position. */
export function useSearchPosition() {
  const [isLocating, setLocating] = useState(true);
  const [position, setPosition] = useState<{ lat: number; long: number }>();

  function locate() {
    void getLocation()
      .then(({ latitude, longitude }) => setPosition({ lat: latitude, long: longitude }))
      // Without a position the search only lacks its distances.
      .catch(() => undefined)
      .then(() => setLocating(false));
  }

  const locateAtFirst = useEffectEvent(locate);
  useEffect(() => {
    locateAtFirst();
    // The lookup's own time-out doesn't run while a browser waits for the user's permission.
    const timer = setTimeout(setLocating, 20_000, false);
    return () => clearTimeout(timer);
  }, []);

  return { isLocating, position, locate };
}
