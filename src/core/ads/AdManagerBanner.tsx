/*
 * Shows the banner for one place in the app, or nothing at all. The configuration queried for that
 * place goes through `bannerToShow` together with the window width and whether the user is a
 * tester, and the result becomes the props of `Banner`.
 */
import { useQuery } from "@tanstack/react-query";
import { useWindowDimensions, View, type StyleProp, type ViewStyle } from "react-native";

import { useUser } from "@/core/session/useAuth";
import { Banner } from "@/platform/advertisements";

import { bannerToShow } from "./banner";
import { bannerConfigQuery } from "./queries";

export type BannerPlace =
  | "COMPETITION_LIST_TOP"
  | "EVENT_LIST_TOP"
  | "FREE_LIST_TOP"
  | "FREE_SEARCH_TOP"
  | "MARKET_DETAIL_BOTTOM"
  | "MARKET_LIST_TOP"
  | "MARKET_SEARCH"
  | "PUBLICITY_LIST_TOP";

interface AdManagerBannerProps {
  location: BannerPlace;
  style?: StyleProp<ViewStyle>;
  onAdLoaded?: () => void;
  onAdFailedToLoad?: (error: Error) => void;
}

/** A banner whose unit, size and switch the server decides for each place. */
export function AdManagerBanner({ location, style, ...events }: AdManagerBannerProps) {
  const { width } = useWindowDimensions();
  const user = useUser();
  const { data } = useQuery(bannerConfigQuery(location));

  // The flag is a letter, and "F" would be truthy, hence the comparison. Without a user it is
  // false.
  const isTester = user?.is_tester === "T";
  const banner = data && bannerToShow(data, { isTester, windowWidth: width });
  // Also covers the time before the configuration has arrived, so no empty frame takes up space.
  if (!banner) return null;
  return (
    <View
      style={[{ minHeight: 50, borderRadius: 8, marginVertical: 4, overflow: "hidden" }, style]}
    >
      <Banner {...banner} {...events} />
    </View>
  );
}
