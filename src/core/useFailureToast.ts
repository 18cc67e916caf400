import { useIsFocused } from "@react-navigation/native";
import type { UseQueryResult } from "@tanstack/react-query";
import { useEffect } from "react";

import { messageOf } from "./api/client";
import { flash } from "./utils/flash";

/** Shows each failure of a query as a toast, while its screen is in front. */
export function useFailureToast({ isError, isFetching, error }: UseQueryResult): void {
  const hasFailed = useIsFocused() && isError && !isFetching;
  useEffect(() => {
    if (hasFailed) flash(messageOf(error));
  }, [hasFailed, error]);
}
