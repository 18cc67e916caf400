import { useEffect } from "react";

import { useUser } from "@/core/session/useAuth";
import { getBluePinInfo } from "@/core/store/slices/bluepinInfo";
import { useAppDispatch } from "@/core/store/store";

/** Fetches the pin balance when a view shows, and when a guest signs in from it. */
export function useBalanceRefresh(): void {
  const dispatch = useAppDispatch();
  const memberId = useUser()?.member_idx;
  useEffect(() => {
    if (memberId !== undefined) dispatch(getBluePinInfo());
  }, [dispatch, memberId]);
}
