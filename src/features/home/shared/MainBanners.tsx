/*
 * Loads a location's banners and pages through them in a carousel, with a skeleton until there is
 * something to show. The outer component fetches and decides where a press leads; the inner one
 * tracks the page and the picture loading. Views are counted from those two states, so nothing
 * counts before a picture has appeared.
 */
import { useQuery } from "@tanstack/react-query";
import { useEffect, useEffectEvent, useState } from "react";
import { View } from "react-native";

import { countBannerView, openBanner } from "@/core/ads/bannerStats";
import type { Banner, BannerLocation } from "@/core/ads/types";
import { useUser } from "@/core/session/useAuth";
import { classes, vw } from "@/core/styles";
import { asset } from "@/core/utils/images";
import { TesavoBottomModal } from "@/features/rewards/shared/TesavoBottomModal";
import { useShopLink } from "@/features/rewards/shared/useShopLink";
import { links } from "@/platform/links";
import { Carousel } from "@/ui/Carousel";
import { SkeletonBox } from "@/ui/loading/SkeletonBox";
import { Picture } from "@/ui/media/Picture";
import { ScaleButton } from "@/ui/ScaleButton";

import { bannersQuery } from "../queries";
import { ActiveLabel } from "./ActiveLabel";
import { useRefetchOnFocusChange } from "./useRefetchOnFocusChange";

/** The banner carousel of a location, 30 units in from the sides; nothing where it has no banners. */
export function MainBanners({ location }: { location: BannerLocation }) {
  const { data: banners, isFetched, refetch } = useQuery(bannersQuery(location));
  useRefetchOnFocusChange(refetch);
  const user = useUser();
  const shop = useShopLink();

  // The order matters: a banner without a link does nothing, a guest's link is opened directly,
  // and only then are a member's shop links split off to the shop sheet. The rest go through
  // openBanner.
  function onPressBanner(banner: Banner) {
    if (!banner.link) return;
    if (!user) void links.open(banner.link);
    else if (banner.link.includes("tessavo")) shop.openShop(banner.link);
    else openBanner(banner);
  }

  // Fetched is also true after a failure, so a failed first load hides the block just like an
  // empty list. Banners from an earlier success survive a failed refetch.
  if (isFetched && !banners?.length) return null;
  return (
    <View style={classes("h-320 mx-30 mt-20 rounded-30 overflow-hidden")}>
      {banners ? (
        <BannerPages banners={banners} onPress={onPressBanner} />
      ) : (
        <SkeletonBox width={vw(660)} height={vw(320)} />
      )}
      <TesavoBottomModal {...shop.sheet} radius={50} />
    </View>
  );
}

interface BannerPagesProps {
  banners: Banner[];
  onPress: (banner: Banner) => void;
}

function BannerPages({ banners, onPress }: BannerPagesProps) {
  const [active, setActive] = useState(0);
  // Set by the first picture that loads, on whichever page, and not reset when the page changes.
  const [hasLoaded, setHasLoaded] = useState(false);
  const [hasFailed, setHasFailed] = useState(false);

  // Reads the current banners without making them a dependency, so a refetched list does not count
  // the same page again. The check covers a page that a shorter list no longer has.
  const onBannerView = useEffectEvent((index: number) => {
    const banner = banners[index];
    if (banner) countBannerView(banner, index);
  });
  // Counts the page in view once a picture has loaded, then every page change; coming back to a
  // page counts it again.
  useEffect(() => {
    if (hasLoaded) onBannerView(active);
  }, [hasLoaded, active]);

  // After a refetch the list may be shorter than the page held: page 4 with 3 banners left is
  // clamped to 2 and reads "3 / 3". The skeleton goes on the first load or failure, and is skipped
  // if the first banner has no picture to wait for.
  return (
    <>
      <Carousel
        data={banners}
        width={vw(660)}
        pagination={false}
        onSnapToItem={setActive}
        renderItem={({ item, index }) => (
          <ScaleButton
            role="link"
            aria-label={item.title || `배너 ${index + 1}`}
            scale={0.97}
            onPress={() => onPress(item)}
          >
            <Picture
              source={asset(item.image_path)}
              isUrgent={index === 0}
              style={classes("w-660 h-320 rounded-30")}
              onLoad={() => setHasLoaded(true)}
              onError={() => setHasFailed(true)}
            />
          </ScaleButton>
        )}
      />
      <ActiveLabel active={Math.min(active, banners.length - 1)} total={banners.length} />
      {!hasLoaded && !hasFailed && banners[0]?.image_path ? (
        <SkeletonBox width={vw(660)} height={vw(320)} />
      ) : null}
    </>
  );
}
