import type { UseQueryResult } from "@tanstack/react-query";
import { useState, type ReactNode } from "react";

import { useLeaveOnFailedRead } from "@/core/navigation/useLeaveOnFailure";
import { FailedNotice } from "@/ui/lists/FailedNotice";
import { SlowLoading } from "@/ui/loading/SlowLoading";

interface FormSourceProps<Data> {
  query: UseQueryResult<Data>;
  /** A failed read closes the screen, in place of offering another try. */
  leavesOnFailure?: boolean;
  children: (data: Data) => ReactNode;
}

/** Draws a form once its record has been read anew. Later reads, failed ones too, leave it alone. */
export function FormSource<Data>({ query, leavesOnFailure, children }: FormSourceProps<Data>) {
  const [data, setData] = useState<Data>();
  if (data === undefined && query.isSuccess && query.isFetchedAfterMount) setData(query.data);
  useLeaveOnFailedRead(...(leavesOnFailure && data === undefined ? [query] : []));

  if (data !== undefined) return children(data);
  if (query.isError && !query.isFetching) {
    return <FailedNotice error={query.error} onRetry={() => void query.refetch()} />;
  }
  return <SlowLoading />;
}
