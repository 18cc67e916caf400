import type { Id } from "@/core/wire";

import type { CenterSummary } from "../types";

export type SortKey = "avr" | "game_count";
export type Direction = "desc" | "asc";

export interface CenterListRequest {
  /** Both 0 until a position was found. */
  lat: number;
  long: number;
  /** A region's name; empty for the centres near the position. */
  location: string;
  sort: SortKey | "";
  sort_arrow: Direction;
  page: number;
}

export interface ManagedCenter {
  center_idx: Id;
  center_name: string;
  center_avr?: number | string | null;
  center_game_number?: number | string | null;
}

export interface CenterListAnswer {
  data?: CenterSummary[] | null;
  /** The centres that the member manages. */
  manage?: ManagedCenter[] | null;
  myPosition?: { dong?: string | null } | null;
}
