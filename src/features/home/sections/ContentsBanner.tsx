/*
 * Draws a horizontal row of banner tiles with the pin card in second place. The first banner
 * decides whether the row exists; a press on a tile goes through openBanner.
 */
import { useQuery } from "@tanstack/react-query";
import { ScrollView, View } from "react-native";

import { openBanner } from "@/core/ads/bannerStats";
import type { Banner } from "@/core/ads/types";
import { classes } from "@/core/styles";
import { asset } from "@/core/utils/images";
import { Picture } from "@/ui/media/Picture";
import { ScaleButton } from "@/ui/ScaleButton";

import { bannersQuery } from "../queries";
import { PinCard } from "./PinCard";

/** The row of wide tiles. The pin card is the second, so without a banner there is none. */
export function ContentsBanner() {
  const { data: banners = [], isPending } = useQuery(bannersQuery("MBC"));
  // Three banners A, B and C give the row A, pin card, B, C.
  const [first, ...others] = banners;
  // The placeholder's 240 height and 30 margin match a tile and the row's top padding, so the
  // content below stays put when banners arrive. A failed request ends up like an empty list.
  if (!first) return isPending ? <View style={classes("h-240 mt-30")} /> : null;
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      contentContainerStyle={classes("px-30 pt-30 gap-20")}
    >
      <BannerTile banner={first} />
      <PinCard />
      {others.map((banner) => (
        <BannerTile key={banner.bnseq} banner={banner} />
      ))}
    </ScrollView>
  );
}

function BannerTile({ banner }: { banner: Banner }) {
  return (
    <ScaleButton
      role="link"
      aria-label={banner.title || "배너"}
      scale={0.97}
      onPress={() => banner.link && openBanner(banner)}
    >
      <Picture source={asset(banner.image_path)} style={classes("w-495 h-240 rounded-30")} />
    </ScaleButton>
  );
}
