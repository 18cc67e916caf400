import { useIsFocused } from "@react-navigation/native";
import { useEffect } from "react";

import { goBackOrHome } from "@/core/navigation/navigate";
import { flash } from "@/core/utils/flash";
import { parseId, type Id } from "@/core/wire";

/** The competition that a route names. Without a valid one the screen says so and closes. */
export function useLeagueId(param: Id | undefined): number | undefined {
  const id = parseId(param) || undefined;
  const mustLeave = useIsFocused() && !id;
  useEffect(() => {
    if (!mustLeave) return;
    flash("존재하지 않는 대회입니다.");
    goBackOrHome();
  }, [mustLeave]);
  return id;
}
