import { useIsFocused } from "@react-navigation/native";
import type { RefetchOptions } from "@tanstack/react-query";
import { useEffect } from "react";

/** Refetches a query when its screen gains or loses the focus; a running request is not repeated. */
export function useRefetchOnFocusChange(
  refetch: (options: RefetchOptions) => unknown,
  isEnabled = true,
): void {
  const isFocused = useIsFocused();
  useEffect(() => {
    if (isEnabled) refetch({ cancelRefetch: false });
  }, [isFocused, isEnabled, refetch]);
}
