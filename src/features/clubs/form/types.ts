import type { Id } from "@/core/wire";

export interface ClubCategoryCode {
  item_idx: Id;
  /** The label, which is also what a club's record lists. */
  item_value: string;
}

export interface CreatedClub {
  club_idx: Id;
}
