/*
 * Holds the rules for the teams of a game as functions from one lineup to the next. Server rows
 * enter through dealtTeams or savedTeams in one common shape, edits of a single team go through
 * changeTeam, and teamsToSave prepares the result for sending. Teams are found by name, so names
 * must be unique within a lineup.
 */
import { byName, teamsOf } from "../board/rankings";
import { keyOf, placesOf, withGuestChanges, without } from "../shared/lineup/bowlers";
import type { Bowler, GuestChanges } from "../shared/lineup/types";
import { numberOf } from "../shared/RecordParser";
import type { Figure, MeetupGame } from "../types";
import type { DealtTeam } from "./types";

export interface Team {
  teamName: string;
  /** As loaded or as typed; null while it has never been set. */
  teamHandi: Figure;
  teamMember: Bowler[];
}

/** The teams of one game, and who is in none of them. */
export interface Lineup {
  teams: Team[];
  waits: Bowler[];
}

/** What the handicap fields take, also while it is being typed. */
export const HANDICAP = { team: /^[.-]?\d{0,3}$/, member: /^-?\d{0,2}$/ };

/**
 * Counts from 2 to 26 give A팀 up to Z팀 at most; 1 or less gives the single name for individual
 * play.
 */
export const teamNames = (count: number) =>
  count > 1
    ? Array.from({ length: count }, (_, index) => `${String.fromCharCode(65 + index)}팀`)
    : ["개인전"];

/**
 * Wrapping and flattening turns a list, a lone record or nothing into a list. A handicap of 0
 * counts as never set: "0" becomes null for a team and an empty text for a bowler.
 */
export const dealtTeams = (rows: DealtTeam[]): Team[] =>
  rows.map((row) => ({
    ...row,
    teamHandi: row.teamHandi && numberOf(row.teamHandi) ? row.teamHandi : null,
    teamMember: [row.teamMember ?? []]
      .flat()
      .map((member) => ({ ...member, member_handi: numberOf(member.handicap) || "" })),
  }));

export const savedTeams = (game: MeetupGame | undefined): Team[] =>
  teamsOf(game)
    .sort(byName)
    .map(({ name, joins, ...team }) => ({
      ...team,
      teamName: name,
      teamHandi: team.teamHandi ?? null,
      teamMember: joins,
    }));

/**
 * Sorted, so that the order of the teams makes no difference when two lineups are compared.
 * Handicaps are turned into numbers first, so a typed "5" and a stored 5 both read as in "A팀 5
 * -3".
 */
export const teamPlaces = (teams: Team[]) =>
  teams
    .flatMap(({ teamName, teamHandi, teamMember }) =>
      placesOf(
        teamMember,
        ({ member_handi }) => `${teamName} ${numberOf(teamHandi)} ${numberOf(member_handi)}`,
      ),
    )
    .sort();

/** Servers expect the handicap as text without dots, and "null" for one that was never set. */
export const teamsToSave = (teams: Team[]) =>
  teams.map((team) => ({ ...team, teamHandi: String(team.teamHandi).replaceAll(".", "") }));

export const changeTeam = (
  lineup: Lineup,
  name: string,
  change: (team: Team) => Partial<Team>,
): Lineup => ({
  ...lineup,
  teams: lineup.teams.map((team) => (team.teamName === name ? { ...team, ...change(team) } : team)),
});

export const setMemberHandicap = (lineup: Lineup, name: string, bowler: Bowler, text: string) =>
  changeTeam(lineup, name, ({ teamMember }) => ({
    teamMember: teamMember.map((member) =>
      keyOf(member) === keyOf(bowler) ? { ...member, member_handi: text } : member,
    ),
  }));

/**
 * The picked are taken out of the team before they are appended, so adding somebody twice leaves
 * one entry. Other teams are not touched, so picks must not come from them.
 */
export function addMembers(lineup: Lineup, name: string, picked: Bowler[]): Lineup {
  // Settles what was half typed or missing: a lone minus becomes empty, and an average of 0 gives
  // way to `club_member_avr`.
  const joining = picked.map((member) => ({
    ...member,
    aver: numberOf(member.aver) ? member.aver : member.club_member_avr,
    member_handi: numberOf(member.member_handi) || "",
  }));
  return {
    ...changeTeam(lineup, name, ({ teamMember }) => ({
      teamMember: [...without(teamMember, picked), ...joining],
    })),
    waits: without(lineup.waits, picked),
  };
}

/**
 * The bowler is cleared from `waits` before being appended, so it stands there once, at the end.
 */
export const removeMember = (lineup: Lineup, name: string, bowler: Bowler): Lineup => ({
  ...changeTeam(lineup, name, ({ teamMember }) => ({ teamMember: without(teamMember, [bowler]) })),
  waits: [...without(lineup.waits, [bowler]), bowler],
});

export const removeTeam = (lineup: Lineup, name: string): Lineup => ({
  ...lineup,
  teams: lineup.teams.filter((team) => team.teamName !== name),
});

/**
 * Created guests are taken out of `waits` and appended again, so they stand there once, after
 * those already waiting.
 */
export const applyGuests = ({ teams, waits }: Lineup, changes: GuestChanges): Lineup => ({
  teams: teams.map((team) => ({ ...team, teamMember: withGuestChanges(team.teamMember, changes) })),
  waits: [...without(withGuestChanges(waits, changes), changes.created), ...changes.created],
});
