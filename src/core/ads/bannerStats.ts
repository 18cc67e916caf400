import { analytics } from "@/platform/analytics";

import { redirectWebUrl } from "../navigation/links";
import { sendBannerStats } from "./queries";
import type { Banner } from "./types";

type CountedBanner = Pick<Banner, "bnseq" | "link" | "location">;

/** `index` is the banner's position in a carousel; a popup has none. */
export function countBannerView({ bnseq, link, location }: CountedBanner, index?: number): void {
  analytics.event("banner_view", {
    banner_idx: Number(bnseq),
    url: link,
    ...(index !== undefined && { index }),
    banner_type: location,
    type: "view",
  });
  sendBannerStats(Number(bnseq), "view");
}

/** Counts the click and opens the banner's link. */
export function openBanner({ bnseq, link, location }: CountedBanner): void {
  sendBannerStats(Number(bnseq), "click");
  analytics.event("banner_click", { banner_type: location, banner_id: Number(bnseq), link });
  void redirectWebUrl(link);
}
