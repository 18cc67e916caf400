/*
 * The daily check-in screen: a stamp card, a button that collects the day's pins, and a modal that
 * reports them. A tap either posts the check-in at once or, if the card's data asks for ads, goes
 * through a validity request and an interstitial first. The answer is kept in `received`, because
 * the loaded card does not contain the new check-in yet; closing the modal reloads it. Without a
 * signed-in member only the skeleton is drawn.
 */
import { useIsFocused } from "@react-navigation/native";
import { useQuery } from "@tanstack/react-query";
import { useEffect, useState } from "react";
import { Pressable, ScrollView, View } from "react-native";

import { useInterstitialAd } from "@/core/ads/useInterstitialAd";
import { palette } from "@/core/palette";
import { useMemberGuard } from "@/core/session/useMemberGuard";
import { loadingHide, loadingShow } from "@/core/store/slices/adLoading";
import { useAppDispatch } from "@/core/store/store";
import { classes, vw } from "@/core/styles";
import { useFailureToast } from "@/core/useFailureToast";
import { links } from "@/platform/links";
import { Base } from "@/ui/Base";
import { ListNotice } from "@/ui/lists/ListNotice";
import { useBottomInset } from "@/ui/modals/useBottomInset";

import { adUnitOf } from "../shared/adOptions";
import { CARD_FAILED, stampCardQuery, useCheckIn, useCheckInAdValidity } from "./queries";
import { ReceivedModal } from "./ReceivedModal";
import { AttendanceSkeleton, StampCard } from "./StampCard";
import { useDoubling } from "./useDoubling";

const NOTICE_DELAY = 400;
/** Until the modal has gone. */
const LINK_DELAY = { received: 400, hadReceived: 500 };

export default function Attendance() {
  const user = useMemberGuard("로그인 후 이용해주세요.");
  return (
    <View style={classes("flex bg-slate50")}>{user ? <CheckIns /> : <AttendanceSkeleton />}</View>
  );
}

function CheckIns() {
  const query = useQuery(stampCardQuery());
  const { data, isFetchedAfterMount, refetch } = query;
  useFailureToast(query);
  // A missing card counts as an empty one, so the code below can read its length without a check.
  const checkIns = data?.attendance ?? [];
  const today = checkIns.find(({ isToday }) => isToday);
  const hasAttended = today !== undefined;
  // Also false while the card is missing or not active, so the button is not offered merely
  // because today's stamp is absent.
  const canCheckIn = Boolean(data?.active) && !hasAttended;

  const [isModalVisible, setModalVisible] = useState(false);
  /** The check-in that was made on this screen. */
  const [received, setReceived] = useState<{ day: number; pins: number }>();

  const checkIn = useCheckIn();
  const adValidity = useCheckInAdValidity();
  const { adLoading, showAds } = useInterstitialAd();
  const doubling = useDoubling(today, Boolean(data?.extra));
  const isBusy = checkIn.isPending || adValidity.isPending || adLoading;
  // The overlay lives in the app-wide store. Tying it to focus keeps a request that is still
  // running here from covering another screen.
  useAdOverlay(useIsFocused() && isBusy);

  // What an earlier visit left in the cache may be of yesterday.
  const hadReceived = isFetchedAfterMount && hasAttended && !received;
  // Depends on the flag alone, so a reload that leaves it true does not reopen a notice the member
  // has closed. It can also turn true later: when a check-in fails but the reload shows today's
  // stamp, the notice appears then.
  useEffect(() => {
    if (!hadReceived) return;
    // The third argument is passed on to the callback, which makes this `setModalVisible(true)`
    // after the delay.
    const timer = setTimeout(setModalVisible, NOTICE_DELAY, true);
    return () => clearTimeout(timer);
  }, [hadReceived]);

  function onAttendance() {
    checkIn.mutate(undefined, {
      onSuccess({ earnPin }) {
        doubling.reset();
        // The card has not been reloaded at this point, so the new day is one past its length: six
        // stamps give day 7.
        setReceived({ day: checkIns.length + 1, pins: earnPin });
        setModalVisible(true);
      },
      // The answer may have been lost, or another phone was first.
      onError: () => refetch(),
    });
  }

  // The server's answer decides whether an ad may run and which unit it uses. The check-in follows
  // both when the ad closes and when it fails, so a failing ad does not cost the member the pins.
  // An answer that is not valid only reloads the card.
  function onAdShowAttendance() {
    adValidity.mutate(undefined, {
      onSuccess: (validity) =>
        validity.valid
          ? showAds({
              adUnitId: adUnitOf(validity),
              options: { requestNonPersonalizedAdsOnly: true },
              onClosed: onAttendance,
              onError: onAttendance,
            })
          : refetch(),
    });
  }

  function closeReceiveCompleteModal() {
    setModalVisible(false);
    // Only a check-in made here leaves the card out of date. `received` stays set on purpose of
    // the flag above: once the reload brings today's stamp, `hadReceived` remains false and no
    // second notice opens.
    if (received) void refetch();
  }

  function confirm() {
    closeReceiveCompleteModal();
    const link = data?.confirmLink;
    const delay = received ? LINK_DELAY.received : LINK_DELAY.hadReceived;
    if (link) setTimeout(() => void links.open(link), delay);
  }

  // Has to come before the test for data, or a cached card would be drawn first. A failed first
  // fetch also counts as fetched, so it passes on to the retry notice below.
  if (!isFetchedAfterMount) return <AttendanceSkeleton />;
  // A later reload that fails keeps the previous data, and with it the card, so this shows only
  // when nothing was ever loaded.
  if (!data)
    return (
      <ListNotice kind="failed" onRetry={() => void refetch()}>
        {CARD_FAILED}
      </ListNotice>
    );
  return (
    <>
      <ScrollView
        showsVerticalScrollIndicator={false}
        alwaysBounceVertical={false}
        contentContainerStyle={classes("px-32 py-30")}
      >
        <StampCard checkIns={checkIns} canCheckIn={canCheckIn} />
      </ScrollView>
      <CheckInButton
        text={hasAttended ? "오늘 출석이 완료되었습니다. 내일 다시만나요~👋" : "핀받기"}
        isActive={canCheckIn}
        disabled={!canCheckIn || isBusy}
        onPress={data?.ads ? onAdShowAttendance : onAttendance}
      />
      <ReceivedModal
        isVisible={isModalVisible}
        isNew={received !== undefined}
        day={received?.day ?? checkIns.length}
        pins={received?.pins ?? today?.earnPin ?? 0}
        doubling={doubling}
        confirmText={data?.confirmText ?? "확인"}
        onConfirm={confirm}
        onClose={closeReceiveCompleteModal}
      />
    </>
  );
}

/** Covers the app while `isShown`, and never longer than this screen lives. */
function useAdOverlay(isShown: boolean) {
  const dispatch = useAppDispatch();
  useEffect(() => {
    if (!isShown) return;
    dispatch(loadingShow());
    // Runs when `isShown` turns false as well as on unmount, which pairs each show with a hide.
    // `void` drops the result of the dispatch, as a cleanup should return nothing.
    return () => void dispatch(loadingHide());
  }, [dispatch, isShown]);
}

interface CheckInButtonProps {
  text: string;
  /**
   * Decides the colours only. It is separate from `disabled` so that the button stays blue while a
   * request is running and merely stops reacting.
   */
  isActive: boolean;
  disabled: boolean;
  onPress: () => void;
}

/**
 * The bottom padding clears the device's inset but does not fall below `vw(40)`. If `vw(40)` is 20
 * and `vw(10)` is 5, an inset of 34 gives 39 and an inset of 0 gives 20.
 */
function CheckInButton({ text, isActive, disabled, onPress }: CheckInButtonProps) {
  const inset = useBottomInset();
  return (
    <Pressable
      role="button"
      disabled={disabled}
      style={[
        classes(`pt-40 align-center ${isActive ? "bg-blue" : "bg-gray500"}`),
        { paddingBottom: Math.max(vw(40), inset + vw(10)) },
      ]}
      onPress={onPress}
    >
      <Base size={28} color={isActive ? palette.white : palette.dark100}>
        {text}
      </Base>
    </Pressable>
  );
}
