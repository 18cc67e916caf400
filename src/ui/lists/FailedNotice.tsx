import { messageOf } from "@/core/api/client";

import { ListNotice } from "./ListNotice";

interface FailedNoticeProps {
  error: unknown;
  onRetry: () => void;
}

/** Stands in for what could not be fetched, and says why. */
export function FailedNotice({ error, onRetry }: FailedNoticeProps) {
  return (
    <ListNotice kind="failed" onRetry={onRetry}>
      {messageOf(error) || "불러오지 못했습니다."}
    </ListNotice>
  );
}
