import { getTessavoMemberAsync } from "@/core/store/slices/tessavomember";
import { store } from "@/core/store/store";

let isQueued = false;

/** Reads the signed-in member's link anew. Views that ask at the same moment share one request. */
export function checkMembership(): void {
  if (isQueued) return;
  isQueued = true;
  queueMicrotask(() => {
    isQueued = false;
    const member_idx = store.getState().auth.user?.member_idx;
    if (member_idx) store.dispatch(getTessavoMemberAsync.request({ member_idx }));
  });
}
