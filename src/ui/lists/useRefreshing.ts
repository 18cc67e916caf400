import { useState } from "react";

import { messageOf } from "@/core/api/client";
import { flash } from "@/core/utils/flash";
import { wait } from "@/core/utils/wait";

export interface Refresh {
  /** The indicator turns until this settles. */
  onRefresh: () => Promise<unknown>;
  /** It turns at least this long, in ms, also after a failure: mostly `SLOW_REFRESH`. */
  minRefreshTime?: number;
}

export const SLOW_REFRESH = 1300;

export function useRefreshing({ onRefresh, minRefreshTime = 0 }: Refresh) {
  const [refreshing, setRefreshing] = useState(false);

  function refresh() {
    setRefreshing(true);
    void Promise.all([
      onRefresh().catch((error: unknown) => flash(messageOf(error))),
      wait(minRefreshTime),
    ]).then(() => setRefreshing(false));
  }

  return { refreshing, refresh };
}
