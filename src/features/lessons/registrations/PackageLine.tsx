import { View } from "react-native";

import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { KrCurrency } from "@/core/utils/format";
import { Base } from "@/ui/Base";

import { salePriceOf } from "../labels";
import type { LessonPrice } from "../types";

interface PackageLineProps {
  regist: LessonPrice;
  /** Stands before the number of lessons. */
  prefix?: string;
  /** Strikes the full price through even where the discount does not apply. */
  strikesAlways?: boolean;
}

/** The number of lessons and the price that will be charged. */
export function PackageLine({ regist, prefix, strikesAlways }: PackageLineProps) {
  const { lessonCount, price, discountPrice } = regist;
  const salePrice = salePriceOf(regist);
  const isStruck = Boolean(strikesAlways ? discountPrice : salePrice);
  return (
    <View style={classes("flex-row align-center gap-24")}>
      <Base size={26}>
        {prefix}
        <Base size={40} isBold>
          {lessonCount}
        </Base>
        회
      </Base>
      <View style={classes("align-flex-end")}>
        {isStruck && (
          <Base size={22} color={palette.gray200} style={classes("text-line-through")}>
            {`${KrCurrency(price)}원`}
          </Base>
        )}
        <Base size={30} isBold color={salePrice ? palette.red : palette.black}>
          {`${KrCurrency(salePrice ?? price)}원`}
        </Base>
      </View>
    </View>
  );
}
