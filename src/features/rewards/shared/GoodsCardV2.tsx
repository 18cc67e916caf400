/*
 * Shows one item of goods with its picture, name and price. A press reports a hit to the server,
 * and the success of that report opens the item's link. With a discount the original cost appears
 * struck through and the percentage stands beside the price; without one the price stands alone.
 */
import { View, type StyleProp, type ViewStyle } from "react-native";

import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { KrCurrency } from "@/core/utils/format";
import { asset } from "@/core/utils/images";
import { links } from "@/platform/links";
import { Base } from "@/ui/Base";
import { Picture } from "@/ui/media/Picture";
import { ScaleButton } from "@/ui/ScaleButton";

import { useCountGoodsHit } from "../queries";
import type { GoodsItem } from "../types";
import { discountOf } from "./goods";

export function GoodsCardV2({ goods, style }: { goods: GoodsItem; style?: StyleProp<ViewStyle> }) {
  const hit = useCountGoodsHit();
  // Compared with undefined below and not tested for truth: a bare `discount &&` would put a 0
  // into the View as text, which React Native rejects.
  const discount = discountOf(goods);
  // May be undefined when the item has no file. The bordered frame of 315 by 270 is drawn even
  // then, so the text below starts at the same height on each card.
  const picture = goods.bowlingFile?.filePath;

  const open = () => hit.mutate(goods.goodsId, { onSuccess: () => links.open(goods.link) });

  return (
    <ScaleButton style={[classes("w-315"), style]} onPress={open}>
      <View style={classes("w-315 h-270 rounded-30 border-2 border-gray100 overflow-hidden")}>
        {picture ? (
          <Picture source={asset(picture, { w: 800 })} style={classes("w-full h-full")} />
        ) : null}
      </View>
      <View style={classes("mt-22 mx-9")}>
        <Base size={30} isBold style={classes("lh-40 mb-10")}>
          {goods.goodsName}
        </Base>
        {discount !== undefined && (
          <Base size={30} color={palette.gray200} style={classes("text-line-through")}>
            {KrCurrency(goods.cost)}원
          </Base>
        )}
        <View style={classes("flex-row gap-18")}>
          {discount !== undefined && (
            <Base size={30} isBold color={palette.red}>
              {discount}%
            </Base>
          )}
          <Base size={30} isBold>
            {KrCurrency(goods.price)}원
          </Base>
        </View>
      </View>
    </ScaleButton>
  );
}
