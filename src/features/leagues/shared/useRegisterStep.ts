import { useIsFocused } from "@react-navigation/native";
import { useQuery } from "@tanstack/react-query";
import { useEffect } from "react";

import { type RegisterStep, registerStepQuery } from "./queries";

/** Where the member's registration stands; asked anew whenever the screen comes to the front. */
export function useRegisterStep(leagueId: number): RegisterStep {
  const { data, refetch } = useQuery(registerStepQuery(leagueId));
  const isFocused = useIsFocused();
  useEffect(() => {
    if (isFocused) void refetch({ cancelRefetch: false });
  }, [isFocused, refetch]);

  return data ?? { kind: "none" };
}
