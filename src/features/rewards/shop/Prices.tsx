/*
 * Draws the parts of a product's price separately, so that the row and the tile can arrange them
 * differently. `Discount` and `OriginalPrice` do not check that there is a discount: both callers
 * leave them out when `dcPercent` is empty or 0.
 */
import { View } from "react-native";

import { palette } from "@/core/palette";
import type { TessavoProduct } from "@/core/store/types";
import { classes } from "@/core/styles";
import { Base } from "@/ui/Base";

import { formatPrice } from "./formatPrice";

interface PriceProps {
  product: TessavoProduct;
}

export function Discount({ product }: PriceProps) {
  return (
    <Base size={28} isBold color={palette.red}>
      {product.dcPercent}%
    </Base>
  );
}

export function OriginalPrice({ product }: PriceProps) {
  return (
    <Base size={28} color={palette.gray900} style={classes("text-line-through")}>
      {formatPrice(product.originalPrice)}
    </Base>
  );
}

/**
 * The number and its unit are two texts because only the number is bold; `size` applies to both.
 */
export function SalePrice({ product, size }: PriceProps & { size: number }) {
  return (
    <View style={classes("flex-row align-center")}>
      <Base size={size} isBold>
        {formatPrice(product.salePrice)}
      </Base>
      <Base size={size} style={classes("weight-500")}>
        원
      </Base>
    </View>
  );
}
