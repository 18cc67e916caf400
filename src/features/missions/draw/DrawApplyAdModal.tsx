/*
 * Tells a member that a draw entry was made and offers one more for watching a rewarded
 * advertisement. A press runs `onPressAd` as a mutation, whose pending state keeps the button busy
 * through loading, showing and a short pause. An earned reward closes this box and then informs
 * the parent, which counts the extra entry. Delays and load errors share one notice, other
 * failures get the mutation's own message.
 */
import { useRewardedAd } from "@/core/ads/useRewardedAd";
import { useMutation } from "@/core/mutation";
import { useInFront } from "@/core/navigation/useInFront";
import { palette } from "@/core/palette";
import { useUser } from "@/core/session/useAuth";
import { flash } from "@/core/utils/flash";
import { wait } from "@/core/utils/wait";
import { getRewardedAdUnitId, rewardedAdOptions } from "@/features/rewards/shared/adOptions";

import type { MissionInfo } from "../types";
import { DrawMissionAdModal } from "./DrawMissionAdModal";
import { EntryLines, GOOD_LUCK, SpentPins, type PinEntryModalProps } from "./successModals";
import { AD_LOAD_TIMEOUT, withTimeout } from "./withTimeout";

/**
 * How long a press waits for `showRewardAds` before the delay is told of.
 */
const LOAD_LIMIT_MS = 10_000;
/** The button stays off so long after the wait, while the advertisement comes up. */
const COOL_DOWN_MS = 500;

interface DrawApplyAdModalProps extends PinEntryModalProps {
  mission: Pick<MissionInfo, "id">;
  /** The advertisement was watched to its end, and has closed. */
  onAdClosed?: () => void;
}

/** Confirms a pin entry, and offers one more for an advertisement. */
export function DrawApplyAdModal(props: DrawApplyAdModalProps) {
  const { isVisible, close, itemName, mission, userApplyCount, userApplyBluepin, onAdClosed } =
    props;
  const memberId = useUser()?.member_idx ?? "";
  const { showRewardAds, rewardAdLoading } = useRewardedAd();
  const inFront = useInFront();

  // The server records the entry when the network verifies the view; the app sends nothing.
  async function onPressAd() {
    // Lives for one press. The time limit and `onError` can both report the same slow
    // advertisement, and this keeps it to one notice.
    let hasToldOfDelay = false;
    function tellOfDelay() {
      if (!hasToldOfDelay) flash("광고 로딩이 지연되고 있어요. 잠시 후 다시 시도해주세요.");
      hasToldOfDelay = true;
    }
    // Not awaited here, so that the time limit below can run against it. In `onEarnReward` the
    // order matters: `close` clears the parent's dialog and `onAdClosed` opens the next one. The
    // other way round, the thank-you box would be closed as soon as it was set.
    const showing = showRewardAds({
      adUnitId: getRewardedAdUnitId(),
      options: rewardedAdOptions(memberId, "draw-plus", { missionid: mission.id }),
      onEarnReward() {
        close();
        onAdClosed?.();
      },
      onError: tellOfDelay,
    });
    await withTimeout(showing, LOAD_LIMIT_MS, () => inFront(tellOfDelay));
    // The mutation stays pending for these 500 ms, and with it the button's loading state, which
    // guards against a second press in the gap.
    await wait(COOL_DOWN_MS);
  }

  const advertisement = useMutation({
    mutationFn: onPressAd,
    // A timeout gets no text of its own, since `tellOfDelay` is the notice for it; a second
    // message would repeat it.
    errorMessage: (error) =>
      error instanceof Error && error.message === AD_LOAD_TIMEOUT
        ? undefined
        : "광고 실행 중 문제가 발생했습니다. 잠시 후 다시 시도해주세요.",
  });

  return (
    <DrawMissionAdModal
      isVisible={isVisible}
      title={GOOD_LUCK}
      confirm={{ text: "확인", bgColor: "bg-black", onPress: close }}
      admob={{
        text: "광고보고 1회 더 응모!",
        bgColorHex: palette.blue,
        loading: rewardAdLoading || advertisement.isPending,
        onPress: () => advertisement.mutate(),
      }}
    >
      <EntryLines itemName={itemName} count={userApplyCount} ending="응모되었습니다." />
      <SpentPins pins={userApplyBluepin} />
    </DrawMissionAdModal>
  );
}
