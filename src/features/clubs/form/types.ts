import type { Id } from "@/core/wire";
import type { PickedCenter } from "@/features/centers/types";

import type { ClubId } from "../types.ts";

export interface CodeGroup {
  group_code: "club";
}

export interface ClubCategoryCode {
  item_idx: Id;
  /** The label, which is also what a club's record lists. */
  item_value: string;
}

export interface CreatedClub {
  club_idx: Id;
}

/** What founding a club and saving its information send alike. */
interface ClubFields {
  club_name: string;
  /** "0" for a centre that was requested. */
  center_idx: string;
  center_name: string;
  intro: string;
  category: Id[];
  display_avr_age: boolean;
  symbol: string[];
}

export interface NewClub extends ClubFields {
  center?: PickedCenter;
}

export interface ClubUpdate extends ClubFields, ClubId {}
