/** The final of a competition, and the member's invitation to it. */
export interface LeagueFinalGroup {
  leagueId: number;
  league: { title: string; center: { name: string } };
  /** Won. */
  price: number;
  title: string;
  startedAt: string;
  my?: {
    /** True while the invitation is open: neither paid for nor given up. */
    isFinalJoin?: boolean;
    /** The entry that earned the place. */
    fromGroupMemberId?: number | null;
  } | null;
}

/** Gives the place in the final up. */
export interface FinalDrop {
  groupMemberId: number;
}
