import { useRef } from "react";

import { stopSaving } from "@/core/stopSaving";

import { keyOf, type Places } from "./bowlers";
import type { Bowler } from "./types";

/** The later save of a plan wins. Whoever would undo somebody else's changes by it is told so once. */
export function useSavedPlaces(opened: Places = []) {
  /** What the saved plan may be without somebody else's doing: as it was last read, or as it was sent. */
  const known = useRef([opened]);
  return {
    /** The saved plan as the editor begins with it. */
    open(saved: Places) {
      known.current = [saved];
    },
    /** A guest who was removed here has left the saved plan too. */
    forget(guests: Bowler[]) {
      const isTheirs = (place: string) =>
        guests.some((guest) => place.startsWith(`${keyOf(guest)} `));
      known.current = known.current.map((places) => places.filter((place) => !isTheirs(place)));
    },
    /** For the `mutationFn`: compares the saved plan, read just before, with the one to be sent. */
    async compare(saved: Places, own: Places): Promise<void> {
      const isKnown = [...known.current, own].some((places) => places.join() === saved.join());
      known.current = isKnown ? [saved, own] : [saved];
      if (!isKnown)
        await stopSaving(
          "다른 사람이 배치를 변경했습니다.\n다시 저장하면 지금 보이는 배치로 바뀝니다.",
        );
    },
  };
}

export type SavedPlaces = ReturnType<typeof useSavedPlaces>;
