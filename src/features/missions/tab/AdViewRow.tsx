/*
 * Offers pins for watching an advertisement and follows each one with a dialog that leads to the
 * next. One query decides whether the row is drawn, the other fills its counter and locks it at
 * the daily limit. The pin amount arrives when the view is allowed and is kept for the dialog,
 * which opens later through onEarned. Between the reward and that moment extraRewarded locks the
 * button.
 */
import { useIsFocused } from "@react-navigation/native";
import { useQueryClient } from "@tanstack/react-query";
import { useEffect, useRef, useState } from "react";

import { navigate } from "@/core/navigation/navigate";
import { classes } from "@/core/styles";
import { useFailureToast } from "@/core/useFailureToast";
import { useAdStep } from "@/features/rewards/shared/useAdStep";
import { Base } from "@/ui/Base";
import { NewConfirmModal } from "@/ui/modals/NewConfirmModal";

import { FreePinRow } from "./FreePinRow";
import { adCountQuery, adExposureQuery, FREE_PIN_KEY } from "./queries";
import { useTabQuery } from "./useTabQuery";

/**
 * The daily total in the row's subtitle is fixed text and does not follow this number.
 */
const VIEWS_A_DAY = 5;
/** In ms: the dialog is gone before an advertisement or a screen comes. */
const DIALOG_EXIT = 700;

/** Pins for watching an advertisement, and the dialog that tells of them. */
export function AdViewRow() {
  const client = useQueryClient();
  const isFocused = useIsFocused();
  const views = useTabQuery(adCountQuery());
  const exposure = useTabQuery(adExposureQuery());
  useFailureToast(views);
  useFailureToast(exposure);
  const { watchAd, isLoading, extraRewarded, setExtraRewarded } = useAdStep("adview");
  const [pins, setPins] = useState(0);
  const [isDialogShown, setDialogShown] = useState(false);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  // Counts as 0 until the number has loaded, so the row is not locked meanwhile.
  const count = views.data ?? 0;
  const isDone = count >= VIEWS_A_DAY;

  // Refreshes the counter as soon as the reward is given, before the dialog opens. Resetting the
  // flag runs the effect again without a request.
  useEffect(() => {
    if (extraRewarded) void client.invalidateQueries({ queryKey: adCountQuery().queryKey });
  }, [client, extraRewarded]);
  // The cleanup runs when the focus changes and on unmount, so neither an advertisement nor a
  // screen change comes after the member has left during the delay.
  useEffect(() => () => clearTimeout(timer.current), [isFocused]);

  function onWatchAd() {
    watchAd({
      onAllowed: ({ pin }) => setPins(pin ?? 0),
      // Not at the reward itself: the dialog would cover the advertisement, which is still open.
      onEarned() {
        setExtraRewarded(false);
        setDialogShown(true);
        void client.invalidateQueries({ queryKey: FREE_PIN_KEY });
      },
    });
  }

  function goOn() {
    setDialogShown(false);
    // A second tap replaces the waiting timer, so just one action follows.
    clearTimeout(timer.current);
    // The dialog's button text depends on the same isDone, so the action matches what the member
    // read: at five views it opens the missions, below that another advertisement.
    timer.current = setTimeout(isDone ? () => navigate("MissionMain") : onWatchAd, DIALOG_EXIT);
  }

  return (
    <>
      {exposure.data && (
        <FreePinRow
          icon="video"
          title="영상보고"
          subtitle="매일 최대 25핀 받기"
          counter={{ count, limit: VIEWS_A_DAY }}
          button="보상받기"
          color="blue300"
          isDone={isDone}
          isLoading={isLoading}
          disabled={isDone || extraRewarded}
          onPress={onWatchAd}
        />
      )}
      <NewConfirmModal
        isVisible={isDialogShown}
        title="핀 받기 완료!"
        cancel={{ text: isDone ? "닫기" : "확인", onPress: () => setDialogShown(false) }}
        confirm={{ text: isDone ? "드로우 참여하기" : "광고 또 보고 핀받기", onPress: goOn }}
      >
        <Base size={28} style={classes("text-center lh-42")}>
          {`핀 ${pins}개를 받았어요.\n이벤트에 참여해보세요!`}
        </Base>
      </NewConfirmModal>
    </>
  );
}
