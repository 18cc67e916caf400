import { useState } from "react";

import { messageOf } from "@/core/api/client";
import { flash } from "@/core/utils/flash";

export interface Refresh {
  /** The indicator turns until this settles. */
  onRefresh: () => Promise<unknown>;
}

export function useRefreshing({ onRefresh }: Refresh) {
  const [refreshing, setRefreshing] = useState(false);

  function refresh() {
    setRefreshing(true);
    onRefresh()
      .catch((error: unknown) => flash(messageOf(error)))
      .finally(() => setRefreshing(false));
  }

  return { refreshing, refresh };
}
