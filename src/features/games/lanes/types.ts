import type { Id } from "@/core/wire";
import type { Bowler } from "@/features/meetups/shared/lineup/types";
import type { GameParams } from "@/features/meetups/types";

/** By seed, by average, or by hand. */
export type DeployType = "S" | "A" | "SELF";

/** A bowler on a lane. Whatever else the server gave of the member goes back to it. */
export interface LaneSeat extends Bowler {
  lane_number: Id;
  /** From 1. */
  lane_seat: Id;
  game_idx?: Id;
}

export interface LaneDeal extends GameParams {
  type: "S" | "A";
  /** "1,2,10", ascending. */
  lane_number: string;
}

export interface LaneSeats extends GameParams {
  /** Lane after lane. */
  lane: LaneSeat[];
}

export interface LanePlan {
  /** None for a plan that was saved before. */
  type?: DeployType;
  /** The lanes in use, by number; one may still be empty. */
  lanes: Record<number, LaneSeat[]>;
  /** Who has no seat. */
  waits: Bowler[];
}

/** What a plan starts from: the numbers of empty lanes, or seats. */
export type PlanSource = [list: number[], type: "SELF"] | [list: LaneSeat[], type?: "S" | "A"];
