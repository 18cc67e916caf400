import { useIsFocused } from "@react-navigation/native";
import { useQuery } from "@tanstack/react-query";
import { useEffect } from "react";

import { failureOf } from "@/core/api/client";

import type { LeagueRegisterStatus } from "../types";
import { registerStatusQuery } from "./queries";

export type RegisterStep =
  { kind: "none" | "apply" | "closed" } | { kind: "unpaid" | "paid"; status: LeagueRegisterStatus };

/** Where the member's registration stands; asked anew whenever the screen comes to the front. */
export function useRegisterStep(leagueId: number): RegisterStep {
  const { data, error, isError, isFetching, refetch } = useQuery(registerStatusQuery(leagueId));
  const isFocused = useIsFocused();
  useEffect(() => {
    if (isFocused) void refetch({ cancelRefetch: false });
  }, [isFocused, refetch]);

  if (isFetching) return { kind: "none" };
  // Before `data`, which outlives a refund.
  if (isError) {
    const { errorCode } = failureOf(error);
    if (errorCode === "NOT_FOUND") return { kind: "apply" };
    return { kind: errorCode === "CLOSED" ? "closed" : "none" };
  }
  return data ? { kind: data.payment ? "paid" : "unpaid", status: data } : { kind: "none" };
}
