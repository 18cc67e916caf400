/*
 * Draws one package of a lesson as a row with its number of lessons, its price and whether the
 * game fee is included. The same row serves the price table and the confirmation dialog;
 * `isInTable` and `onApply` switch the extra parts on independently.
 */
import { View } from "react-native";

import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { KrCurrency } from "@/core/utils/format";
import { Base } from "@/ui/Base";

import { salePriceOf } from "../labels";
import { LessonButton } from "../shared/LessonButton";
import type { LessonProduct } from "../types";

interface PackageRowProps {
  product: LessonProduct;
  /** The price table adds the price of one lesson, and strikes a price that has any discounted one. */
  isInTable?: boolean;
  /** With it the row ends in a button. */
  onApply?: (product: LessonProduct) => void;
}

export function PackageRow({ product, isInTable, onApply }: PackageRowProps) {
  // When it is null or undefined the full price is the main figure, in black; a sale price takes
  // its place in red.
  const salePrice = salePriceOf(product);
  // The two places use different tests: the table looks at the raw `discountPrice`, the dialog at
  // what `salePriceOf` returns. A table row can therefore show a struck price above a black one.
  const isStruck = Boolean(isInTable ? product.discountPrice : salePrice);
  return (
    <View
      role="group"
      aria-label={`${product.lessonCount}회`}
      style={classes("flex-row align-center gap-24 py-24 border-top-2 border-slate100")}
    >
      <Base size={26} style={classes("nw-100")}>
        <Base size={48} isBold>
          {product.lessonCount}
        </Base>
        회
      </Base>
      <View style={classes("flex gap-2 align-flex-end")}>
        {isStruck && (
          <Base size={22} color={palette.gray200} style={classes("text-line-through")}>
            {KrCurrency(product.price)}원
          </Base>
        )}
        <Base size={34} isBold color={salePrice ? palette.red : palette.black}>
          {KrCurrency(salePrice ?? product.price)}원
        </Base>
        {isInTable && (
          <Base size={22} color={palette.stone700}>
            회당 {KrCurrency(product.perPrice)}원
          </Base>
        )}
        <Base size={22} color={palette.red}>
          게임비 {product.includedGameFee ? "포함" : "불포함"}
        </Base>
      </View>
      {onApply && <LessonButton isSmall text="신청하기" onPress={() => onApply(product)} />}
    </View>
  );
}
