import type { LeagueHandicaps } from "../types.ts";

/** Invited to the final, gave the place up, or paid for it. */
export type LeagueFinalState = "join" | "drop" | "confirm" | null;

/** "registed" is the server's spelling. */
export type LeagueMemberSort = "name" | "registed" | "average";

/** A member's entry in one group. */
export interface LeagueGroupMember {
  id: number;
  groupId: number;
  name: string;
  gender?: string | null;
  birth?: string | null;
  /** Only organisers get it. */
  phone?: string | null;
  /** Only in the member's own entry. */
  picture?: string | null;
  average?: number | string | null;
  handicaps?: LeagueHandicaps | null;
  side?: boolean | null;
  final?: LeagueFinalState;
}

export interface SideChange {
  side: boolean;
}

export interface FinalChange {
  final: "join" | null;
}

/** What an organiser may set on an entry. */
export type EntryChange = SideChange | FinalChange;
