import { signedPoints } from "@/core/utils/format";

import type { ClubMember } from "../types";

type Figures = Pick<
  ClubMember,
  "memberHandicap" | "handicap" | "memberAverage" | "clubMemberAverage"
>;

/** The value that the managers set, else the one from the club's policy; 0 when there is none. */
export const handicapOf = (member: Figures) =>
  Number(member.memberHandicap) || member.handicap.score.total;

export const averageOf = (member: Figures) =>
  Number(member.memberAverage) || Number(member.clubMemberAverage) || 0;

export function handicapText(member: Figures): string {
  return signedPoints(handicapOf(member));
}

export function averageText(member: Figures): string {
  const average = averageOf(member);
  return average === 0 ? "" : average.toFixed(1);
}
