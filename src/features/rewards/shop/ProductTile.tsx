/*
 * Draws one product as an upright tile, from the same price parts as the row but with the discount
 * on a line above the sale price. Without a thumbnail it shows a substitute picture, where the row
 * leaves the picture out.
 */
import { View } from "react-native";

import { classes } from "@/core/styles";
import { asset, dummy } from "@/core/utils/images";
import { Base } from "@/ui/Base";
import { Picture } from "@/ui/media/Picture";
import { ScaleButton } from "@/ui/ScaleButton";

import { Discount, OriginalPrice, SalePrice } from "./Prices";
import type { ProductProps } from "./ProductRow";

/** A product in the home tab's strip. */
export function ProductTile({ product, onOpen }: ProductProps) {
  // The size is fixed, so a tile without the discount line is as tall as its neighbours.
  return (
    <ScaleButton style={classes("w-240 h-458")} onPress={() => onOpen(product.tessavoLink)}>
      <Picture
        source={product.thumbnail ? asset(product.thumbnail, { w: 480 }) : dummy("center")}
        style={classes("w-240 h-240 mb-18 rounded-20 border-1 border-gray300")}
      />
      <Base size={28} numberOfLines={2} style={classes("weight-500 mb-6")}>
        {product.name}
      </Base>
      {product.dcPercent ? (
        <View style={classes("flex-row align-center gap-8")}>
          <Discount product={product} />
          <OriginalPrice product={product} />
        </View>
      ) : null}
      <SalePrice product={product} size={28} />
    </ScaleButton>
  );
}
