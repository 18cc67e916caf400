import type { Figure, GameMember } from "../types.ts";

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
