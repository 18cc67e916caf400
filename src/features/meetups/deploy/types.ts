import type { Bowler } from "../shared/lineup/types.ts";
import type { Figure, GameMember, MeetupGameIds } from "../types.ts";

export interface DealtMember extends GameMember {
  handicap?: Figure;
}

/** A row of the server's proposal. */
export interface DealtTeam {
  teamName: string;
  teamHandi?: Figure;
  /** A team of one may come as that one. */
  teamMember?: DealtMember[] | DealtMember | null;
}

export interface TeamDeal extends MeetupGameIds {
  /** The names of the teams. */
  team_list: string[];
}

/** Whatever else the server gave of a team goes back to it. */
export interface SentTeam {
  teamName: string;
  /** Without dots; "null" where it was never set. */
  teamHandi: string;
  teamMember: Bowler[];
}

export interface TeamLineup extends MeetupGameIds {
  team: SentTeam[];
}
