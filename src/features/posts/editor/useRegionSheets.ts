import { useEffect, useRef, useState } from "react";

import { useAppSelector } from "@/core/store/store";

const BOARD_SHEET_EXIT_MS = 600;

/** Which of the two sheets about a market post's region is open. */
export function useRegionSheets() {
  const hasResidence = useAppSelector((state) => Boolean(state.userLocation?.residence?.dong));
  const [open, setOpen] = useState<"regions" | "prompt">();
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  return {
    open,
    showRegions: () => setOpen("regions"),
    showAfterBoardSheet() {
      clearTimeout(timer.current);
      timer.current = setTimeout(
        () => setOpen(hasResidence ? "regions" : "prompt"),
        BOARD_SHEET_EXIT_MS,
      );
    },
    close() {
      clearTimeout(timer.current);
      setOpen(undefined);
    },
  };
}
