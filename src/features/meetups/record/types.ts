import type { Id } from "@/core/wire";

import type { GameParams, TeamMember } from "../types.ts";

/** Every game of a meetup with the results of all its bowlers. */
export interface MeetupScores extends GameParams {
  input_type: "M";
  is_complete: "T";
  record: MeetupGameScores[];
}

export interface MeetupGameScores {
  game_seq: Id;
  score: BowlerScore[];
}

export type BowlerScore = Pick<
  TeamMember,
  "gm_idx" | "member_idx" | "score" | "allcover" | "perfect"
>;
