/*
 * Decides from a place's configuration, the window width and the tester flag whether a banner
 * appears, and in which size.
 */
import { bannerSizes } from "@/platform/advertisements/types";

import type { BannerConfig } from "./types";

/** The banner to show at a place, or nothing. */
export function bannerToShow(
  { unitId, size, active }: BannerConfig,
  { isTester, windowWidth }: { isTester: boolean; windowWidth: number },
): { unitId: string; size: string } | undefined {
  const width = windowWidth - 32;
  const chosen = size || `${width}x${Math.ceil(width / 5)}`;
  // Looks at own keys only, so an inherited name such as "toString" is no size.
  const hasSize = Object.hasOwn(bannerSizes, chosen) || /[0-9]+x[0-9]+/.test(chosen);
  // "W" opens the place to testers alone; other values than "T" and "W" keep it closed.
  const isOpen = active === "T" || (active === "W" && isTester);
  return unitId && hasSize && isOpen ? { unitId, size: chosen } : undefined;
}
