import { useIsFocused } from "@react-navigation/native";
import { useEffect, useEffectEvent, useRef } from "react";

import { reloadBoardAction, reloadMainAction } from "@/core/store/slices/reloadReducer";
import { useAppDispatch, useAppSelector } from "@/core/store/store";

const flags = { reloadMain: reloadMainAction, reloadBoard: reloadBoardAction };

/**
 * Reloads a screen that others may have made out of date, the next time it is in view:
 * `useReloadFlag("reloadBoard", list.refresh)`.
 */
export function useReloadFlag(flag: keyof typeof flags, reload: () => unknown): void {
  const isFocused = useIsFocused();
  const isRaised = useAppSelector((state) => state.reloadReducer[flag]);
  const dispatch = useAppDispatch();

  const onDue = useEffectEvent(() => {
    dispatch(flags[flag](false));
    void reload();
  });
  // Whichever screen is in view first lowers the flag, and others need the reload as well.
  const isDue = useRef(false);
  useEffect(() => {
    if (isRaised) isDue.current = true;
    if (!isFocused || !isDue.current) return;
    isDue.current = false;
    onDue();
  }, [isFocused, isRaised]);
}
