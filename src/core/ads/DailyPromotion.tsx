import { useQuery } from "@tanstack/react-query";

import { countBannerView, openBanner } from "./bannerStats";
import { DailyPopup } from "./DailyPopup";
import { popupBannerQuery } from "./queries";
import type { BannerLocation } from "./types";
import { useIsDue } from "./useIsDue";

const markOf = (location: BannerLocation) => `banner:${location}`;

/** Whether a place has a promotion to show today, or may yet turn out to have one. */
export function useMayPromote(location: BannerLocation): boolean {
  const { data: banner, isFetched } = useQuery(popupBannerQuery(location));
  return useIsDue(markOf(location)) !== false && (Boolean(banner) || !isFetched);
}

interface DailyPromotionProps {
  location: BannerLocation;
  onClose?: () => void;
}

/** The promotion popup of a place; its views and clicks are counted. */
export function DailyPromotion({ location, onClose }: DailyPromotionProps) {
  const { data: banner } = useQuery(popupBannerQuery(location));
  if (!banner) return null;
  return (
    <DailyPopup
      mark={markOf(location)}
      label="프로모션"
      image={banner.imagePath}
      buttons={banner.bannerButtons ?? []}
      onOpen={() => countBannerView(banner)}
      onClose={onClose}
      onFollow={() => openBanner(banner)}
    />
  );
}
