/*
 * Stacks the sections of the mission tab's body: free pins, running events, the shop banner and
 * the shop's products. The sections take no props and share nothing here; the parent's gap sets
 * the distance between them. Only the banner has behaviour of its own, opening the shop through
 * useShopLink.
 */
import { View } from "react-native";

import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { BOWLING_MAIN_PAGE } from "@/features/rewards/shared/shopUrls";
import { TesavoBottomModal } from "@/features/rewards/shared/TesavoBottomModal";
import { TessavocategoryProductsMain } from "@/features/rewards/shared/TessavocategoryProductsMain";
import { useShopLink } from "@/features/rewards/shared/useShopLink";
import { Base } from "@/ui/Base";
import { ScaleButton } from "@/ui/ScaleButton";

import { ShopGoods } from "./drawings";
import { FreePin } from "./FreePin";
import { MissionEvent } from "./MissionEvent";

/** The body of the mission tab. */
export function MissionPosts() {
  return (
    <View style={classes("gap-70 px-30 pt-50")}>
      <FreePin />
      <MissionEvent />
      <ShopBanner />
      <TessavocategoryProductsMain />
    </View>
  );
}

function ShopBanner() {
  // One call of the hook supplies both the function for the button and the props for the sheet.
  // The sheet is rendered beside the button and not within it, so it stays out of the button's
  // press area.
  const shop = useShopLink({ guest: "sheet" });
  return (
    <View>
      <ScaleButton
        aria-label="테사벤 바로가기"
        style={classes(
          "w-660 h-80 pl-30 pr-20 flex-row align-center justify-space-between rounded-20 overflow-hidden bg-deep-blue",
        )}
        onPress={() => shop.openShop(BOWLING_MAIN_PAGE)}
      >
        <Base size={28} color={palette.white}>
          볼링 용품은{" "}
          <Base size={28} isBold color={palette.yellow}>
            테사벤
          </Base>
          에서 만나보세요
        </Base>
        <ShopGoods />
      </ScaleButton>
      <TesavoBottomModal {...shop.sheet} />
    </View>
  );
}
