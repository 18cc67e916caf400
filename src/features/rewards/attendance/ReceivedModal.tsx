/*
 * Shows the result of today's check-in in one of two wordings, depending on whether it was made
 * just now or found already booked. It holds no state of its own: the caller supplies the figures,
 * and the `doubling` object supplies both the ad button's state and its action. The offer is drawn
 * only while `doubling.isOffered` is true.
 */
import { ActivityIndicator, View } from "react-native";

import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { Base } from "@/ui/Base";
import { ConfirmModal } from "@/ui/modals/ConfirmModal";
import { ScaleButton } from "@/ui/ScaleButton";

import type { Doubling } from "./useDoubling";

interface ReceivedModalProps {
  isVisible: boolean;
  /** The check-in was made just now, not earlier today. */
  isNew: boolean;
  day: number;
  pins: number;
  doubling: Doubling;
  confirmText: string;
  onConfirm: () => void;
  onClose: () => void;
}

/** What today's check-in paid, and the offer to double it. */
export function ReceivedModal(props: ReceivedModalProps) {
  const { isVisible, isNew, day, pins, doubling, confirmText, onConfirm, onClose } = props;
  // The amount is left out when it is 0, which is also what the caller passes if it does not know
  // today's entry. With 5 pins the sentence names them; with 0 it only says that they were already
  // received.
  const earlier = `${pins ? `pin ${pins}개를 ` : ""}이미 받았습니다.`;

  return (
    <ConfirmModal
      isVisible={isVisible}
      title={isNew ? "🎳 핀 받기 완료" : "🎳 pin"}
      confirm={{ text: confirmText, onPress: onConfirm }}
      cancel={{ text: "닫기", bgColor: isNew ? "bg-black" : "bg-gray700", onPress: onClose }}
    >
      <View style={classes("align-center gap-6")}>
        <Base size={30} color={palette.green}>
          {day}일차
        </Base>
        <Base size={30} isBold>
          {isNew ? `핀 ${pins}개를 받았습니다` : earlier}
        </Base>
        {doubling.isOffered && <ExtraAdsComponent doubling={doubling} />}
      </View>
    </ConfirmModal>
  );
}

/**
 * Stays in place after the doubling, with the button disabled and relabelled. Loading takes
 * precedence over done in what the button displays, and disabling it meanwhile keeps a second tap
 * from starting another ad.
 */
function ExtraAdsComponent({ doubling }: { doubling: Doubling }) {
  const { isDone, isLoading, onWatchAd } = doubling;
  return (
    <>
      <Base size={30} color={palette.red} style={classes("my-20 text-center")}>
        광고보고 2배로 받으세요!
      </Base>
      <ScaleButton
        disabled={isDone || isLoading}
        aria-busy={isLoading}
        style={classes(`w-220 h-80 rounded-40 flex-center ${isDone ? "bg-gray900" : "bg-blue"}`)}
        onPress={onWatchAd}
      >
        {isLoading ? (
          <ActivityIndicator color={palette.white} />
        ) : (
          <Base size={28} isBold color={palette.white}>
            {isDone ? "적립완료" : "광고보기"}
          </Base>
        )}
      </ScaleButton>
    </>
  );
}
