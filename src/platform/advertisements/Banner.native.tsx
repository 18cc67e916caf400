/*
 * Draws the network's banner, whose package is imported only when a banner is first rendered.
 */
import { lazy, Suspense } from "react";

import { hasNetwork, loadNetwork } from "./network";
import type { BannerProps } from "./types";

const BannerAd = lazy(async () => ({ default: (await loadNetwork()).BannerAd }));

export function Banner(props: BannerProps) {
  // Returning before the lazy element is rendered keeps the package unloaded.
  if (!hasNetwork) return null;
  return (
    <Suspense>
      <BannerAd {...props} requestOptions={{ requestNonPersonalizedAdsOnly: true }} />
    </Suspense>
  );
}
