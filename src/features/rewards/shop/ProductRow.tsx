/*
 * Draws one product as a pressable row of picture, name and prices. It opens nothing itself: the
 * link goes to `onOpen`, whose owner deals with guests and members who are not linked yet.
 * `ProductTile` takes the same props.
 */
import { View } from "react-native";

import type { TessavoProduct } from "@/core/store/types";
import { classes } from "@/core/styles";
import { Base } from "@/ui/Base";
import { Picture } from "@/ui/media/Picture";
import { ScaleButton } from "@/ui/ScaleButton";

import { Discount, OriginalPrice, SalePrice } from "./Prices";

export interface ProductProps {
  product: TessavoProduct;
  /**
   * Gets `tessavoLink` as it stands; any sign-in parameters are the caller's to add.
   */
  onOpen: (link: string) => void;
}

/** A product in the mission tab and in both full lists. */
export function ProductRow({ product, onOpen }: ProductProps) {
  // Made a real boolean because a bare 0 before `&&` would be rendered as text outside a text
  // element, which React Native rejects. When it is false, the sale price stands alone.
  const isDiscounted = Boolean(product.dcPercent);
  return (
    <ScaleButton
      scale={0.98}
      style={classes("flex-row align-center gap-20 mx-n20 px-20 my-n10 py-10 rounded-20")}
      pressedStyle={classes("bg-slate50")}
      onPress={() => onOpen(product.tessavoLink)}
    >
      {product.thumbnail ? (
        <Picture source={product.thumbnail} style={classes("w-160 h-160 rounded-20")} />
      ) : null}
      <View style={classes("flex gap-8")}>
        <Base size={30} numberOfLines={2}>
          {product.name}
        </Base>
        <View style={classes("flex-row flex-wrap align-center gap-10")}>
          {isDiscounted && <Discount product={product} />}
          <SalePrice product={product} size={32} />
          {isDiscounted && <OriginalPrice product={product} />}
        </View>
      </View>
    </ScaleButton>
  );
}
