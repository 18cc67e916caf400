import { useIsFocused } from "@react-navigation/native";
import { useEffect } from "react";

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
