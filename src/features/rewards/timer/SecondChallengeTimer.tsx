/*
 * Runs one try of the stopwatch game, from start to verdict to what follows it. `useStopwatch`
 * hands the ended watch to `submitTry`, which posts the shown time, refetches the event and judges
 * the try against it. The verdict is kept in `result` and told in a dialog, whose confirm button
 * leads to the reward, back to the challenge, or through an advertisement to the reward or another
 * try. A stopped try that the server has not decided on is kept in `unsent` for sending again.
 */
import { useState } from "react";
import { View } from "react-native";

import { messageOf } from "@/core/api/client";
import { now } from "@/core/clock";
import { wasRefused } from "@/core/createMutation";
import { navigate } from "@/core/navigation/navigate";
import type { RootScreenProps } from "@/core/navigation/rootRoute";
import { useBackButton } from "@/core/navigation/useBackButton";
import { classes, vw } from "@/core/styles";
import { inert } from "@/ui/inert";
import { Loader } from "@/ui/loading/Loader";

import { Back } from "../daily/Back";
import { adNotices, CancelDialog, NoticeDialog } from "../daily/dialogs";
import { RoundButton } from "../daily/RoundButton";
import { useEventQuery } from "../daily/useEventQuery";
import { useAdStep } from "../shared/useAdStep";
import { StartButton, StopButton } from "./buttons";
import { secondChallengeQuery, useSubmitTry } from "./queries";
import { ResultDialog } from "./ResultDialog";
import { evaluateResultWith, formatTime, isRunning, type Stopwatch, type Verdict } from "./rules";
import type { SecondChallengeEvent, TimerTry } from "./types";
import { useStopwatch } from "./useStopwatch";

const VERDICT_DELAY_MS = 100;
/**
 * The advertisement starts only after the result dialog has been told to close.
 */
const AD_DELAY_MS = 150;
const AD_FAILURE_DELAY_MS = 1000;

export default function SecondChallengeTimer({ route }: RootScreenProps<"SecondChallengeTimer">) {
  const { eventIdx, answerTime } = route.params;
  const { data: event, refetch } = useEventQuery(secondChallengeQuery(eventIdx));
  const submit = useSubmitTry(eventIdx);
  const ad = useAdStep("second-challenge");
  // One value for all three dialogs, so that two can never be open together.
  const [dialog, setDialog] = useState<"cancel" | "result" | "adFailed">();
  const [result, setResult] = useState<{ verdict: Verdict; record?: TimerTry }>({
    verdict: "miss",
  });
  // Set when the advertisement for a free hit is refused; it shows a button that asks for the
  // advertisement again.
  const [isGiftWaiting, setIsGiftWaiting] = useState(false);
  /** Stopped, but the server has not decided on it. */
  const [unsent, setUnsent] = useState<Stopwatch>();
  // The route parameter comes first; null or undefined falls back to the event's own time.
  const target = answerTime ?? event?.answerTime;
  const stopwatch = useStopwatch(target, submitTry);
  const { watch } = stopwatch;
  useBackButton(() => undefined);

  function submitTry(ended: Stopwatch) {
    function judge(loaded?: SecondChallengeEvent, record?: TimerTry) {
      // Without a fresh event a time-out is still told, and so is any try that the server has
      // recorded: the gift of a hit would be lost otherwise.
      const tries = (event?.todayDrawCount ?? 0) + 1;
      // Without a fresh event, the target counts only if the server has recorded the try;
      // otherwise `answerTime` is undefined. The count of 0 then gives way to `tries`. If the
      // event held 1 draw before this try, `tries` is 2, and 2 is also used when the fresh count
      // is 0. `event` belongs to the render that made this function, so the refetch does not raise
      // it.
      const { answerTime, todayDrawCount } = loaded ?? {
        answerTime: record && target,
        todayDrawCount: 0,
      };
      // After midnight the new day's count is 0, and says nothing of this try.
      const verdict = evaluateResultWith(
        { answerTime, todayDrawCount: todayDrawCount || tries },
        ended,
      );
      // Without a verdict no dialog opens and the earlier result is kept.
      if (!verdict) return;
      setResult({ verdict, record });
      setTimeout(() => setDialog("result"), VERDICT_DELAY_MS);
    }
    // Hides the retry button while the try is being sent.
    setUnsent(undefined);
    submit.mutate(formatTime(ended.time), {
      // After a failed refetch `data` may still hold the cached event from before the try, so it
      // is dropped and the record alone is used.
      onSuccess: (record) =>
        refetch().then(({ isError, data }) => judge(isError ? undefined : data, record)),
      onError(error) {
        // An expired login refuses nothing, and says nothing.
        const isRefused = wasRefused(error) && messageOf(error) !== undefined;
        // Only a stopped try that was not refused can be sent again. A time-out or a refusal is
        // judged at once, with neither event nor record.
        if (ended.phase === "stopped" && !isRefused) setUnsent(ended);
        else judge();
      },
    });
  }

  function goSecondChallenge({ stoppedSuccesAd = false, stoppedFailAd = false } = {}) {
    setDialog(undefined);
    navigate("SecondChallenge", { eventIdx, stoppedSuccesAd, stoppedFailAd });
  }

  function goSecondChallengeReward() {
    setDialog(undefined);
    const { id, rewardType } = result.record ?? {};
    navigate("SecondChallengeReward", { eventIdx, sceIdx: id, rewardType: rewardType ?? "" });
  }

  function goSecondChallengeTimer() {
    setDialog(undefined);
    const seed = now().getTime();
    // The route parameter outranks the event in `target`, so the latest `answerTime` is passed
    // along; the old parameter would otherwise stay in force. The seed makes the parameters differ
    // from one retry to the next.
    navigate("SecondChallengeTimer", { eventIdx, answerTime: event?.answerTime, seed });
    stopwatch.reset();
  }

  function onWatchAd() {
    // The advertisement pays out a "freeHit"; after any other verdict it unlocks another try. All
    // the callbacks below depend on this one distinction.
    const isHit = result.verdict === "freeHit";
    setIsGiftWaiting(false);
    ad.watchAd({
      // The gift of a hit can be claimed only from here.
      onRefused: () => setIsGiftWaiting(isHit),
      onEarned: isHit ? goSecondChallengeReward : goSecondChallengeTimer,
      // The two flags exclude each other and tell the challenge screen which kind of advertisement
      // was stopped.
      onStopped: () => goSecondChallenge({ stoppedSuccesAd: isHit, stoppedFailAd: !isHit }),
      onFailed: () => setTimeout(() => setDialog("adFailed"), AD_FAILURE_DELAY_MS),
    });
  }

  // A "hit" needs no advertisement and goes straight to the reward, and "lastTry" has no retry
  // left to unlock. Every other verdict leads to the advertisement.
  function adRechallenge() {
    if (result.verdict === "hit") return goSecondChallengeReward();
    if (result.verdict === "lastTry") return goSecondChallenge();
    setDialog(undefined);
    setTimeout(onWatchAd, AD_DELAY_MS);
  }

  return (
    <View style={classes("flex bg-slate50")}>
      {/* The bar keeps its room while it is hidden, so that the button stays under the finger. */}
      <View {...inert(isRunning(watch))} style={isRunning(watch) && classes("opacity-0")}>
        <Back onBack={() => setDialog("cancel")} />
      </View>
      <View style={classes("align-center pt-230")}>
        {watch.phase === "idle" ? (
          <StartButton onPress={stopwatch.timerStart} />
        ) : (
          <StopButton
            time={watch.time}
            onTouch={stopwatch.handleStopPressIn}
            onRelease={stopwatch.timerStop}
          />
        )}
        {(submit.isPending || ad.isLoading) && (
          <View style={classes("mt-50")}>
            <Loader size={vw(80)} />
          </View>
        )}
        {(isGiftWaiting || unsent) && (
          <View style={classes("mt-50")}>
            <RoundButton text="다시 시도" onPress={unsent ? () => submitTry(unsent) : onWatchAd} />
          </View>
        )}
      </View>
      <CancelDialog
        isVisible={dialog === "cancel"}
        title="도전 취소"
        stayText="이어서 도전"
        onLeave={() => goSecondChallenge()}
        onStay={() => setDialog(undefined)}
      />
      <ResultDialog
        isVisible={dialog === "result"}
        verdict={result.verdict}
        isAdLoading={ad.isLoading}
        onConfirm={adRechallenge}
        onLater={() => goSecondChallenge()}
      />
      <NoticeDialog
        isDismissible
        isVisible={dialog === "adFailed"}
        {...adNotices.loadFailed}
        onConfirm={() => goSecondChallenge()}
      />
    </View>
  );
}
