export interface AdOptions {
  requestNonPersonalizedAdsOnly?: boolean;
  /** What the network tells the product's server about a reward. */
  serverSideVerificationOptions?: { userId: string; customData: string };
}

/** "earned" comes only for rewarded advertisements, before "closed". "failed" ends an attempt to load. */
export type AdEvent = "loaded" | "earned" | "closed" | "failed";

/** One advertisement that fills the screen. It is loaded once and shown once. */
export interface FullScreenAd {
  /** Returns the unsubscribe function. */
  on(event: AdEvent, listener: () => void): () => void;
  load(): void;
  show(): void;
}

export interface Advertisements {
  /** Starts the network's software early, so that the first advertisement loads sooner. */
  initialize(): void;
  rewardedInterstitial(unitId: string, options: AdOptions): FullScreenAd;
  interstitial(unitId: string, options: AdOptions): FullScreenAd;
}

export interface BannerProps {
  unitId: string;
  /** A key of `bannerSizes`, or "{width}x{height}" in points. */
  size: string;
  onAdLoaded?: () => void;
  onAdFailedToLoad?: (error: Error) => void;
}

/** The network's named sizes, in points; "100%" is as wide as the screen. */
export const bannerSizes: Record<string, { width: number | "100%"; height: number }> = {
  BANNER: { width: 320, height: 50 },
  FULL_BANNER: { width: 468, height: 60 },
  LARGE_BANNER: { width: 320, height: 100 },
  LEADERBOARD: { width: 728, height: 90 },
  MEDIUM_RECTANGLE: { width: 300, height: 250 },
  WIDE_SKYSCRAPER: { width: 160, height: 600 },
  ANCHORED_ADAPTIVE_BANNER: { width: "100%", height: 60 },
  LARGE_ANCHORED_ADAPTIVE_BANNER: { width: "100%", height: 100 },
  INLINE_ADAPTIVE_BANNER: { width: "100%", height: 100 },
};

/**
 * The query of GET `{apiv2 host}/admob/ssv`, with which the network tells of each watched reward. A
 * reward counts once for a `transaction_id`.
 */
export interface RewardNotice {
  ad_network: string;
  ad_unit: string;
  /** The options' `customData`, unchanged. */
  custom_data: string;
  user_id: string;
  reward_amount: string;
  reward_item: string;
  /** Milliseconds since 1970. */
  timestamp: string;
  transaction_id: string;
  /**
   * The network signs the query before this field with the key `key_id`. The browser's stand-in has
   * no secret to sign with: it says "browser" in both and sends the member's login, which only a
   * local server accepts.
   */
  signature: string;
  key_id: string;
}
