import type { Flag } from "../../../core/wire.ts";

/** Marks a followed member as a favourite, or no longer. */
export interface FavoriteChange {
  ot_mb_idx: string;
  is_favorite: Flag;
}

export interface FriendSearch {
  keyword: string;
}

/** Allows or refuses new followers. */
export interface FollowConsent {
  is_followable: Flag;
}
