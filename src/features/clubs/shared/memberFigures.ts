/*
 * Works out a member's handicap and average, as numbers and as the texts built on them.
 */
import { appliedHandicap, signedPoints } from "@/core/utils/format";

import type { ClubMember } from "../types";

type Figures = Pick<
  ClubMember,
  "memberHandicap" | "handicap" | "memberAverage" | "clubMemberAverage"
>;

export const handicapPoints = (member: Figures) =>
  appliedHandicap(member.memberHandicap, member.handicap.score.total);

/**
 * The first non-zero number wins: 0 and 190 give 190, and two empty values give 0.
 */
export const averageOf = (member: Figures) =>
  Number(member.memberAverage) || Number(member.clubMemberAverage) || 0;

export function handicapText(member: Figures): string {
  return signedPoints(handicapPoints(member));
}

export function averageText(member: Figures): string {
  // Here 0 means no average, so it gives "" and not "0.0".
  const average = averageOf(member);
  return average === 0 ? "" : average.toFixed(1);
}
