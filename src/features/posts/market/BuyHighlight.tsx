/*
 * Sells the highlight for a post against the member's pin balance. The price comes from the parent
 * and the balance from the store, and together with the consent box they decide whether confirming
 * does anything. A purchase closes the sheet and then asks the parent for the success dialog; a
 * short balance can be topped up in the pin shop, which also closes the sheet first.
 */
import { useEffect, useState } from "react";
import { View } from "react-native";

import { wasAnswered } from "@/core/api/client";
import { navigate } from "@/core/navigation/navigate";
import { palette } from "@/core/palette";
import { PinBalanceRow } from "@/core/prompts/PinBalanceRow";
import { PinConsent } from "@/core/prompts/PinConsent";
import { getBluePinInfo } from "@/core/store/slices/bluepinInfo";
import { useAppDispatch, useAppSelector } from "@/core/store/store";
import { classes, vw } from "@/core/styles";
import type { Id } from "@/core/wire";
import { Base } from "@/ui/Base";
import { Drawing, type Shape } from "@/ui/icons/Drawing";
import { pin } from "@/ui/icons/shapes";
import { RetryButton } from "@/ui/lists/RetryButton";
import { Loader } from "@/ui/loading/Loader";
import { TitledBottomModal } from "@/ui/modals/TitledBottomModal";

import { RESULT_DELAY, useBuyHighlight } from "./queries";

interface BuyHighlightProps {
  isVisible: boolean;
  /** Nothing can be bought until the price is known. */
  needBluepin: number | undefined;
  /** Given when the price could not be fetched. */
  retryPrice?: () => void;
  postId: Id;
  close: () => void;
  openSuccessHighlight: () => void;
}

export function BuyHighlight({
  isVisible,
  needBluepin,
  retryPrice,
  postId,
  close,
  openSuccessHighlight,
}: BuyHighlightProps) {
  const dispatch = useAppDispatch();
  const balance = useAppSelector((state) => state.bluepinInfo.totalBalance);
  const [isChecked, setChecked] = useState(false);
  const purchase = useBuyHighlight(postId);
  // With a price of 300, a balance of 299 blocks and 300 does not. An unknown price blocks
  // whatever the balance is.
  const isBlocked = !isChecked || needBluepin === undefined || balance < needBluepin;

  // Runs on mount and not on opening, so the balance is already requested while the sheet is still
  // hidden.
  useEffect(() => {
    dispatch(getBluePinInfo());
  }, [dispatch]);

  function buy() {
    // The button only turns grey when blocked and can still be pressed, so this check is what
    // holds the order back. It also narrows the price to a number.
    if (isBlocked) return;
    purchase.mutate(needBluepin, {
      onSuccess() {
        // Closing must come first: the parent keeps one step for all its sheets, and a later
        // `close` would overwrite the success step.
        close();
        setTimeout(openSuccessHighlight, RESULT_DELAY);
      },
      // Without an answer it may be paid: the next press finds out.
      onError: (error) => wasAnswered(error) && close(),
    });
  }

  // Closes before navigating, so the sheet does not stay open over the shop. The params name this
  // sheet and the post for the way back.
  function openPinShop() {
    close();
    navigate("PointShop", {
      screen: "Main",
      params: { navigate: "BuyHighlight", post_idx: postId },
    });
  }

  return (
    <TitledBottomModal
      isVisible={isVisible}
      title="형광펜 제목긋기"
      isTitleCenter
      content={() => (
        <View>
          <View style={classes("align-center gap-6")}>
            <Base size={28}>내글의 제목이 형광펜으로 반짝입니다.</Base>
            <Base size={28}>형광펜의 색상은 랜덤 노출됩니다.</Base>
          </View>
          <View
            style={classes(
              "flex-row align-center gap-12 nh-100 mt-60 mb-24 border-bottom-2 border-gray100",
            )}
          >
            <Base size={40} isBold style={classes("mr-auto")}>
              사용
            </Base>
            <Price pins={needBluepin} retry={retryPrice} />
          </View>
          <PinBalanceRow needed={needBluepin ?? 0} onCharge={openPinShop} />
          <PinConsent isChecked={isChecked} onChange={setChecked} />
        </View>
      )}
      confirm={{
        text: "확인",
        style: `w-290 mt-n20 ${isBlocked ? "bg-gray600" : "bg-red"}`,
        onPress: buy,
      }}
      close={close}
    />
  );
}

/**
 * A pin with a white line across its neck, drawn on a grid of 20 by 44 units.
 */
const bluePin: Shape[] = [{ area: pin(10, 0, 44) }, { line: "M7.6 13H12.4", color: palette.white }];

/**
 * An undefined price means either loading or failed, and `retry` tells the two apart. A price of 0
 * is a known price and is shown.
 */
function Price({ pins, retry }: { pins: number | undefined; retry?: () => void }) {
  if (pins === undefined) return retry ? <RetryButton onPress={retry} /> : <Loader size={vw(44)} />;
  return (
    <>
      <Base size={30} isBold>
        {pins}개
      </Base>
      <Drawing
        shapes={bluePin}
        grid={[20, 44]}
        width={vw(20)}
        height={vw(44)}
        color={palette.blue}
      />
    </>
  );
}
