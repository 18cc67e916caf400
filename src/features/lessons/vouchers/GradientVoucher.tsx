/*
 * Draws a voucher as a gradient card with a title, a mark, a faint watermark and the amount in
 * won. The amount picks the colours unless the voucher is used up, and one flag switches between
 * two sets of sizes. It fetches nothing and holds no state, so the purchase, list and detail pages
 * can share it.
 */
import { LinearGradient } from "expo-linear-gradient";
import { View } from "react-native";

import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { KrCurrency } from "@/core/utils/format";
import { Base } from "@/ui/Base";
import { Drawing, type Shape } from "@/ui/icons/Drawing";
import { holes, ring } from "@/ui/icons/shapes";

/**
 * These coordinates belong to the 48 by 48 grid given to its `Drawing` below; change the two
 * together.
 */
const officialMark: Shape[] = [
  { line: ring(24, 19, 16) + "M13 31L9 45L17 42L21 47L24 35L27 47L31 42L39 45L35 31" },
  { area: ring(24, 19, 10) + holes(24, 19, 10) },
];

/**
 * Laid out on a grid of 100 by 100, apart from that of the mark.
 */
const watermark: Shape[] = [{ area: ring(50, 50, 50) + holes(50, 50, 50) }];

/**
 * Being used up is tested first, so a spent voucher of 100,000 is gray rather than blue. An amount
 * without its own pair, such as 50,000, runs from blue to red.
 */
function colorsOf(amount: number, isUsedUp?: boolean): [string, string] {
  if (isUsedUp) return [palette.gray600, palette.gray600];
  if (amount === 100_000) return [palette["light-blue"], palette.blue];
  if (amount === 200_000) return [palette["light-red"], palette.red];
  return [palette.blue, palette.red];
}

interface GradientVoucherProps {
  amount: number;
  /**
   * Left out where a voucher is only offered for sale, which keeps the colours of its amount.
   */
  isUsedUp?: boolean;
  isSmall?: boolean;
}

/** The face of a voucher, as wide as its place. */
export function GradientVoucher({ amount, isUsedUp, isSmall }: GradientVoucherProps) {
  // Mark, watermark, height, padding and text shrink together: the small card has 48, 150 and 190
  // where the large one has 72, 230 and 260. The watermark hangs over the corner and is cut off by
  // `overflow-hidden`.
  const mark = vw(isSmall ? 48 : 72);
  const ball = vw(isSmall ? 150 : 230);
  const size = isSmall ? "h-190 p-24" : "h-260 p-36";
  return (
    <LinearGradient
      colors={colorsOf(amount, isUsedUp)}
      start={{ x: 0, y: 0 }}
      end={{ x: 1, y: 1 }}
      style={classes(`${size} justify-between rounded-20 overflow-hidden`)}
    >
      <View style={classes("absolute right-n30 bottom-n60 opacity-0.12")}>
        <Drawing
          shapes={watermark}
          grid={[100, 100]}
          width={ball}
          height={ball}
          color={palette.white}
        />
      </View>
      <View style={classes("flex-row justify-between")}>
        <Base size={isSmall ? 24 : 30} isBold color={palette.white}>
          레슨 이용권
        </Base>
        <Drawing
          shapes={officialMark}
          grid={[48, 48]}
          width={mark}
          height={mark}
          color={palette.white}
        />
      </View>
      <Base size={isSmall ? 38 : 54} isBold color={palette.white}>
        {`${KrCurrency(amount)}원`}
      </Base>
    </LinearGradient>
  );
}
