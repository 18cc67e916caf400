import type { Flag } from "../../../core/wire.ts";

/** Changes only what it names. */
export interface ProfileChange {
  /** Path on the image host; "" removes the picture. */
  picture?: string;
  isDisabledPerson?: Flag;
  /** "P" for a professional. */
  playerType?: "A" | "P";
}

export interface PushConsent {
  is_push: Flag;
}

/** How many posts the member wrote, commented on and liked. */
export interface PostsSummary {
  postsCount?: number | null;
  commentsCount?: number | null;
  likesCount?: number | null;
}
