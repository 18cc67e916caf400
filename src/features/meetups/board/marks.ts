/*
 * Turns the "T" flags of a result into at most one mark; allcover goes before perfect.
 */
import type { ScoreMark } from "@/ui/fields/ScoreField";

import type { TeamMember } from "../types";

export function markOf(game?: Pick<TeamMember, "allcover" | "perfect">): ScoreMark | undefined {
  if (game?.allcover === "T") return "allCover";
  return game?.perfect === "T" ? "perfect" : undefined;
}
