/*
 * Keeps one value for both sheets, so they can't be open together. Opening waits for `whenKnown`,
 * and after the board sheet also for a timer, which a new call, closing or unmounting cancels.
 */
import { useEffect, useRef, useState } from "react";

import { useUserLocation } from "../shared/useUserLocation";

const BOARD_SHEET_EXIT_MS = 600;

/** Which of the two sheets about a market post's region is open. */
export function useRegionSheets() {
  const { whenKnown } = useUserLocation();
  const [open, setOpen] = useState<"regions" | "prompt">();
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  return {
    open,
    showRegions: () => whenKnown(() => setOpen("regions")),
    showAfterBoardSheet() {
      clearTimeout(timer.current);
      // A residence with a `dong` leads to the regions, any other to the prompt.
      timer.current = setTimeout(
        () => whenKnown(({ residence }) => setOpen(residence?.dong ? "regions" : "prompt")),
        BOARD_SHEET_EXIT_MS,
      );
    },
    close() {
      clearTimeout(timer.current);
      setOpen(undefined);
    },
  };
}
