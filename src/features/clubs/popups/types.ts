import type { BannerButton } from "../../../core/ads/types.ts";

export interface ClubAdButton extends BannerButton {
  buttonUri: string;
}

/** A club's own advertisement. */
export interface ClubAdPopup {
  /** A path on the image host, or a full address. */
  imageUri: string;
  buttons?: ClubAdButton[] | null;
}
