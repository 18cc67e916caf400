import { useIsFocused } from "@react-navigation/native";
import type { UseQueryResult } from "@tanstack/react-query";
import { useEffect } from "react";

import { messageOf } from "@/core/api/client";
import { alert } from "@/platform/alert";

/** Shows the message of a query's failure as an alert, while its screen is in front. */
export function useFailureAlert({ isError, isFetching, error }: UseQueryResult): void {
  const title = useIsFocused() && isError && !isFetching ? messageOf(error) : undefined;
  useEffect(() => {
    if (title) alert({ title });
  }, [title]);
}
