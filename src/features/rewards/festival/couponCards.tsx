/*
 * Holds the two views of a roulette coupon: a ticket that shows today's coupon with a button to
 * copy its code, and a dialog that announces a win. Neither keeps state; the parent hands in the
 * coupon, the prize's name and the visibility. The dialog reports back through `onAccept`, while
 * copying is dealt with here.
 */
import { View } from "react-native";

import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { copyText } from "@/core/utils/copyText";
import { Base } from "@/ui/Base";
import { Drawing } from "@/ui/icons/Drawing";
import { ring, sparkle } from "@/ui/icons/shapes";
import { ModalLayer } from "@/ui/modals/ModalLayer";
import { PillButton } from "@/ui/modals/PillButton";
import { ScaleButton } from "@/ui/ScaleButton";

import { amber, fill, gold, star } from "../daily/motifs";
import type { RouletteCoupon } from "./types";

/**
 * Given to the dialog for both the back action and a press on the backdrop, so that neither of
 * them dismisses it.
 */
const ignore = () => undefined;

/**
 * Drawn on a grid of 260 by 130. The ticket spans x 46 to 214, and the arcs of radius 13 between y
 * 52 and 78 cut a half circle out of each side. The dots at x 170 are joined into one path, so
 * they count as a single shape.
 */
const ticket = [
  fill(
    "M58 20H202Q214 20 214 32V52A13 13 0 0 0 214 78V98Q214 110 202 110H58Q46 110 46 98V78A13 13 0 0 0 46 52V32Q46 20 58 20Z",
    gold,
  ),
  fill(star(112, 67, 30), palette.red),
  fill([33, 49, 65, 81, 97].map((y) => ring(170, y, 3.5)).join(""), amber),
  fill(sparkle(20, 34, 15) + sparkle(240, 98, 13), palette.blue300),
  fill(sparkle(238, 22, 9) + sparkle(24, 108, 8), palette["orange-red"]),
];

/**
 * Passes the notice text along with the code, so the button has to supply the code alone.
 */
const copy = (code: string) => copyText(code, "복사되었습니다");

/** Today's coupon, as a ticket with a notch in each side. */
export function CouponCard({ coupon }: { coupon?: RouletteCoupon | null }) {
  // `item` decides between the two faces of the ticket: a coupon that lacks it is treated like no
  // coupon, and its code stays out of sight. The notches are white circles 40 wide set 20 past
  // each side, so they look cut out just on a white background.
  return (
    <View style={classes("mx-30 my-40 px-50 py-36 gap-10 rounded-30 bg-pink30 justify-center")}>
      <View style={classes("absolute left-n20 w-40 h-40 rounded-40 bg-white")} />
      <View style={classes("absolute right-n20 w-40 h-40 rounded-40 bg-white")} />
      <Base size={28} isBold color={palette["orange-red"]}>
        나의 쿠폰
      </Base>
      <Base size={40} isBold>
        {coupon?.item ? coupon.item.title : "쿠폰이 없습니다."}
      </Base>
      {coupon?.item ? (
        <View style={classes("flex-row align-center justify-between gap-20")}>
          <Base size={28} selectable wordBreak>
            {coupon.coupon}
          </Base>
          <ScaleButton
            style={classes("w-116 h-60 rounded-60 flex-center bg-dark-blue")}
            onPress={() => copy(coupon.coupon)}
          >
            <Base size={26} isBold color={palette.white}>
              복사
            </Base>
          </ScaleButton>
        </View>
      ) : (
        <Base size={28}>START 누르고 행운을 잡아보세요!</Base>
      )}
    </View>
  );
}

/**
 * The card does not hide itself: after `onAccept` the parent has to set `isVisible` to false, or
 * the dialog stays open.
 */
interface ResultCardProps {
  isVisible: boolean;
  /**
   * Put straight in front of the fixed text, so "커피" reads "커피상품에". The default keeps the word
   * "undefined" out of that sentence.
   */
  prize?: string;
  onAccept: () => void;
}

/** Only its button closes it. */
export function ResultCard({ isVisible, prize = "", onAccept }: ResultCardProps) {
  return (
    <ModalLayer isVisible={isVisible} onBack={ignore} onBackdropPress={ignore}>
      <View
        style={classes(
          "w-600 h-580 px-40 pb-50 rounded-40 bg-white align-self-center align-center",
        )}
      >
        <View style={classes("w-full py-40 align-center border-bottom-2 border-gray100")}>
          <Base role="heading" size={30} isBold>
            🎁 축하합니다.
          </Base>
        </View>
        <View style={classes("flex flex-center gap-16")}>
          <Drawing
            shapes={ticket}
            grid={[260, 130]}
            width={vw(260)}
            height={vw(130)}
            color={gold}
          />
          <Base size={30} isBold style={classes("text-center lh-40")}>
            {`${prize}상품에\n당첨되었어요`}
          </Base>
        </View>
        <PillButton text="확인" look="w-300 bg-black" onPress={onAccept} />
      </View>
    </ModalLayer>
  );
}
