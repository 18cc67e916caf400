import type { CardClub } from "../../../ui/cards/club.ts";

export interface FoundClub extends CardClub {
  /** Kilometres from the position sent; empty or 0 without one. */
  my_distance?: number | string | null;
}
