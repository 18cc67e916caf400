import { useQuery } from "@tanstack/react-query";

import { countBannerView, openBanner } from "./bannerStats";
import { DailyPopup } from "./DailyPopup";
import { popupBannerQuery } from "./queries";
import type { BannerLocation } from "./types";

/** The promotion popup of a place; its views and clicks are counted. */
export function DailyPromotion({ location }: { location: BannerLocation }) {
  const { data: banner } = useQuery(popupBannerQuery(location));
  if (!banner) return null;
  return (
    <DailyPopup
      mark={`banner:${location}`}
      label="프로모션"
      image={banner.imagePath}
      buttons={banner.bannerButtons ?? []}
      onOpen={() => countBannerView(banner)}
      onFollow={() => openBanner(banner)}
    />
  );
}
