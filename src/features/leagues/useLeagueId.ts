import { useLeaveOnFailure } from "@/core/navigation/useLeaveOnFailure";
import { parseId, type Id } from "@/core/wire";

/** The competition that a route names. Without a valid one the screen says so and closes. */
export function useLeagueId(param: Id | undefined): number | undefined {
  const id = parseId(param) || undefined;
  useLeaveOnFailure(!id, "존재하지 않는 대회입니다.");
  return id;
}
