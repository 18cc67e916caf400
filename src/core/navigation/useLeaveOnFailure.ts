import { useIsFocused } from "@react-navigation/native";
import type { UseQueryResult } from "@tanstack/react-query";
import { useEffect } from "react";

import { messageOf } from "@/core/api/client";
import { goBackOrHome } from "@/core/navigation/navigate";
import { flash } from "@/core/utils/flash";

/** Closes a form whose questions did not come. While another screen covers it, it waits. */
export function useLeaveOnFailure(hasFailed: boolean, message?: string): void {
  const leaves = useIsFocused() && hasFailed;
  useEffect(() => {
    if (!leaves) return;
    flash(message);
    goBackOrHome();
  }, [leaves, message]);
}

type Read = Pick<UseQueryResult, "data" | "error" | "isError" | "isFetching">;

/**
 * Leaves with the server's message when a read that the screen needs has failed. What is shown already
 * stays while the server is only out of reach.
 */
export function useLeaveOnFailedRead(...reads: Read[]): void {
  const failed = reads.find(
    (read) => read.isError && !read.isFetching && (read.data === undefined || read.error),
  );
  useLeaveOnFailure(failed !== undefined, messageOf(failed?.error));
}
