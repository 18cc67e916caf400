import type { Flag } from "../../../core/wire.ts";

export interface FriendSearch {
  keyword: string;
}

/** Allows or refuses new followers. */
export interface FollowConsent {
  is_followable: Flag;
}
