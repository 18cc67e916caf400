import { useIsFocused, useNavigation } from "@react-navigation/native";
import type { UseQueryResult } from "@tanstack/react-query";
import { useEffect, useEffectEvent } from "react";

import { messageOf } from "@/core/api/client";
import { flash } from "@/core/utils/flash";
import { leave } from "@/ui/headers/back";

type Read = Pick<UseQueryResult, "data" | "error" | "isError" | "isFetching">;

/**
 * Shows the message and leaves the screen when a read that it needs has failed. What is shown already
 * stays while the server is only out of reach.
 */
export function useLeaveOnFailure(...reads: Read[]): void {
  const navigation = useNavigation();
  const failed = reads.find(
    (read) => read.isError && !read.isFetching && (read.data === undefined || read.error),
  );
  const mustLeave = useIsFocused() && failed !== undefined;

  const sendBack = useEffectEvent(() => {
    flash(messageOf(failed?.error));
    leave(navigation);
  });
  useEffect(() => {
    if (mustLeave) sendBack();
  }, [mustLeave]);
}
