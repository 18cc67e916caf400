import { compareTexts } from "@/core/utils/collation";
import { sumOf } from "@/core/utils/numbers";

import { numberOf, RecordParser } from "../shared/RecordParser";
import type { MeetupGame, MeetupRecordRow, MeetupTeam, TeamMember } from "../types";

export interface NamedTeam extends MeetupTeam {
  name: string;
  joins: TeamMember[];
}

export type Ranked<T> = T & { rank: number };

export type OverallOrder = "sum" | "high";

/** In the order of the record. */
export const teamsOf = (game: MeetupGame | undefined): NamedTeam[] =>
  Object.entries(game?.aTeams ?? {}).map(([name, team]) => ({
    ...team,
    name,
    joins: team.joins ?? [],
  }));

export const byName = (a: NamedTeam, b: NamedTeam) => compareTexts(a.name, b.name);

/** Not capped: ranks compare it as it is. */
const points = (member: TeamMember) => numberOf(member.score) + numberOf(member.member_handi);

export const handiScore = (member: TeamMember) => RecordParser.clamp(points(member));

/** Each member is capped at 300; the team's handicap comes on top. */
export const totalSum = (team: NamedTeam) =>
  sumOf(team.joins.map(handiScore)) + numberOf(team.teamHandi);

export const totalHandi = (team: NamedTeam) =>
  sumOf(team.joins.map((member) => numberOf(member.member_handi)));

export const totalAver = (team: NamedTeam) =>
  sumOf(team.joins.map((member) => numberOf(member.club_member_avr)));

/** Equal totals share a rank, and are listed by name. */
export function rankedTeams(teams: NamedTeam[]): Ranked<NamedTeam>[] {
  const totals = teams.map(totalSum);
  return teams
    .map((team) => ({ ...team, rank: 1 + totals.filter((total) => total > totalSum(team)).length }))
    .sort((a, b) => a.rank - b.rank || byName(a, b));
}

/** At equal points the smaller handicap is ahead. */
const isAhead = (a: TeamMember, b: TeamMember) =>
  (points(a) - points(b) || numberOf(b.member_handi) - numberOf(a.member_handi)) > 0;

/** Until scores are submitted, a member's number is the place in the team. */
export function rankedMembers(teams: NamedTeam[], isSubmitted: boolean): Ranked<TeamMember>[] {
  const members = teams.flatMap(({ joins }) =>
    joins.map((member, index) => ({ ...member, rank: index + 1 })),
  );
  if (!isSubmitted) return members;
  return members
    .map((member) => ({
      ...member,
      rank: 1 + members.filter((other) => isAhead(other, member)).length,
    }))
    .sort((a, b) => a.rank - b.rank || compareTexts(a.club_nick_name, b.club_nick_name));
}

/** Highest first; equal rows keep their order, and those without a value come last. */
export const sortedJoins = (records: MeetupRecordRow[], by: OverallOrder) =>
  [...records].sort((a, b) => numberOf(b[by]) - numberOf(a[by]));
