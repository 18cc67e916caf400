import type { UseQueryResult } from "@tanstack/react-query";

import { FailedNotice } from "@/ui/lists/FailedNotice";
import { ListNotice } from "@/ui/lists/ListNotice";

/** Stands in for a list of entrants without rows; nothing while it loads. */
export function NoEntrants({ query }: { query: UseQueryResult }) {
  if (query.isLoading) return null;
  if (query.isLoadingError)
    return <FailedNotice error={query.error} onRetry={() => void query.refetch()} />;
  return <ListNotice kind="empty">참가자가 없습니다.</ListNotice>;
}
