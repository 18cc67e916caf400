/*
 * Runs the daily roulette from press to prize. A press passes a chain of checks and starts the
 * spin; the server's answer is kept as the won coupon, which gives the wheel its angle and, after
 * a short delay, opens the result card. Accepting the card stores the coupon and clears the spin.
 * A sold-out refusal opens its own dialog instead.
 */
import { useQuery } from "@tanstack/react-query";
import { useEffect, useState } from "react";
import { View } from "react-native";

import { messageOf } from "@/core/api/client";
import { palette } from "@/core/palette";
import { useCertifications } from "@/core/prompts/useCertifications";
import { useUser } from "@/core/session/useAuth";
import { useMemberAction } from "@/core/session/useMemberAction";
import { classes } from "@/core/styles";
import { flash } from "@/core/utils/flash";
import { links } from "@/platform/links";
import { Base } from "@/ui/Base";
import { SimpleAcceptModal } from "@/ui/modals/SimpleAcceptModal";

import { OFFLINE_COUPON_PAGE } from "../shared/shopUrls";
import { useChargePin } from "../shared/useChargePin";
import { CouponCard, ResultCard } from "./couponCards";
import { FestivalButton } from "./FestivalButton";
import { FestivalImages, useFestivalImages } from "./FestivalImages";
import { keepTodayCoupon, rouletteQuery, useSpinRoulette } from "./queries";
import { ALREADY_SPUN, isRefusedAs } from "./spin";
import type { RouletteCoupon } from "./types";
import { useBalanceRefresh } from "./useBalanceRefresh";
import { Wheel } from "./Wheel";

/** From the server's answer to the result card, while the wheel runs out. */
const RESULT_DELAY_MS = 800;

export function Roulette() {
  const memberId = useUser()?.member_idx;
  const images = useFestivalImages("roulette");
  const { data: roulette, isError, error } = useQuery(rouletteQuery(memberId));
  const spin = useSpinRoulette();
  const asMember = useMemberAction();
  const certification = useCertifications();
  const chargePin = useChargePin();
  // Set from the server's answer until the result is accepted. While it is set, no other spin can
  // start.
  const [won, setWon] = useState<RouletteCoupon>();
  // Kept apart from won, which is cleared on accepting, so the card still has its text while it
  // closes.
  const [prize, setPrize] = useState<string>();
  // One value for both dialogs, so they are never open together.
  const [dialog, setDialog] = useState<"result" | "soldout">();

  useBalanceRefresh();

  useEffect(() => {
    if (!won) return;
    const timer = setTimeout(() => {
      setPrize(won.item?.title);
      setDialog("result");
    }, RESULT_DELAY_MS);
    // Leaving the tab during the delay drops the timer.
    return () => clearTimeout(timer);
  }, [won]);

  const todayCoupon = roulette?.myTodayCoupon;
  // Counts as a price of 0 until the roulette has loaded.
  const isShort = chargePin.check(roulette?.needBluepin ?? 0);
  // The request is over before the wheel has stopped and the card is accepted, so the won coupon
  // extends the spinning state past it.
  const isSpinning = spin.isPending || won !== undefined;

  // The order decides which message a member sees: a coupon already won today comes before
  // certification, and certification before the lack of pins.
  function playWheel() {
    if (!roulette) return;
    if (todayCoupon) return flash(ALREADY_SPUN);
    // Before the pin gate: the spin under way may have taken the last pins.
    if (isSpinning) return;
    if (!certification.check()) return certification.open();
    if (isShort) return chargePin.open();
    spin.mutate(roulette.id, {
      onSuccess: setWon,
      // Only a refusal as "soldout" opens a dialog here; other errors leave the dialog state as it
      // was.
      onError: (error) => isRefusedAs("soldout", error) && setDialog("soldout"),
    });
  }

  // The coupon is handed on only now, not when the server answers, under the same member id that
  // the roulette query uses.
  function acceptResult() {
    if (won) keepTodayCoupon(memberId, won);
    // The tab may stay open into the next day, which brings a new spin.
    setWon(undefined);
    setDialog(undefined);
  }

  // An error replaces the page only when there is no roulette to show. If a later fetch fails, the
  // earlier data stays on screen.
  if (isError && !roulette)
    return (
      <View style={classes("w-650 h-650 align-self-center flex-center")}>
        <Base size={26} isBold style={classes("text-center")}>
          {messageOf(error)}
        </Base>
      </View>
    );

  // The wheel's canPlay repeats the gates of playWheel as one flag, while playWheel itself says
  // why a press was stopped; a new gate belongs in both. The prize angle is undefined until a
  // coupon is won, and a null angle is turned into undefined as well.
  return (
    <View>
      <FestivalImages images={images.top} />
      <View style={classes("w-650 h-650 my-30 align-self-center")}>
        {roulette && (
          <Wheel
            imageUrl={roulette.imageUrl}
            canPlay={certification.check() && !isShort && !isSpinning && !todayCoupon}
            playWheel={() => asMember(playWheel)}
            prizeAngle={won?.item?.angle ?? undefined}
          />
        )}
      </View>
      <Base
        size={30}
        isBold
        color={palette["dark-blue"]}
        style={classes("text-center lh-44 px-10")}
      >
        {
          "룰렛은 1일 1회 참여가능합니다!\n획득한 혜택은 하단 나의 쿠폰에서 확인할 수 있습니다.\n쿠폰 사용기한은 1일입니다."
        }
      </Base>
      <CouponCard coupon={todayCoupon} />
      <View style={classes("mb-40")}>
        <FestivalButton text="쿠폰등록하러가기" onPress={() => links.open(OFFLINE_COUPON_PAGE)} />
      </View>
      <FestivalImages images={images.bottom} />

      <ResultCard isVisible={dialog === "result"} prize={prize} onAccept={acceptResult} />
      <SimpleAcceptModal
        isVisible={dialog === "soldout"}
        title="😥 죄송합니다."
        accept={{ text: "확인", bgColor: "bg-black", onPress: () => setDialog(undefined) }}
      >
        <Base size={28} style={classes("text-center lh-40")}>
          {"이번회차 상품이 모두 소진되었습니다.\n 다음회차를 기다려주세요😅"}
        </Base>
      </SimpleAcceptModal>
    </View>
  );
}
