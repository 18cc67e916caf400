/*
 * Waits for a fresh draw count, lets the card shuffle for a moment, then either plays an
 * advertisement or confirms the prize at once. A paid prize leads to LuckyDrawPin, and a stopped
 * advertisement deletes the draw and leads home. The stage decides what is offered on failure, and
 * the same uniqueId serves confirming, repeating and deleting.
 */
import { useEffect, useEffectEvent, useState } from "react";
import { View } from "react-native";

import { navigate } from "@/core/navigation/navigate";
import type { RootScreenProps } from "@/core/navigation/rootRoute";
import { useBackButton } from "@/core/navigation/useBackButton";
import { useInFront } from "@/core/navigation/useInFront";
import { classes } from "@/core/styles";
import { Base } from "@/ui/Base";
import { Drawing } from "@/ui/icons/Drawing";
import { ring } from "@/ui/icons/shapes";

import { adNotices, NoticeDialog } from "../daily/dialogs";
import { useEventQuery } from "../daily/useEventQuery";
import { useAdStep } from "../shared/useAdStep";
import { AnimSingleCard } from "./AnimSingleCard";
import { luckyDrawQuery, useConfirmDraw, useDeleteDraw } from "./queries";
import { RoundButton } from "../daily/RoundButton";

/**
 * Counted from the moment the count is known, so the wait for the record comes on top.
 */
const SUSPENSE_MS = 2000;
const grey = "#797979";
const infoMark = [{ line: `${ring(11, 11, 8)}M11 10.5V15M11 7.2V7.3` }];

/**
 * Only "shuffling" may start the timer, and no step sets it again. "started" covers the
 * advertisement, the confirmation and the way out; the other three are failures.
 */
type Stage = "shuffling" | "started" | "adRefused" | "adFailed" | "unpaid";

/** The reveal: the card shuffles while the prize is confirmed, for the day's first draw after an advertisement. */
export default function LuckyDrawCardPick({ route }: RootScreenProps<"LuckyDrawCardPick">) {
  const { eventIdx, uniqueId, rewardPin } = route.params;
  const record = useEventQuery(luckyDrawQuery(eventIdx));
  const ad = useAdStep("lucky-draw");
  const confirmation = useConfirmDraw(eventIdx);
  const deletion = useDeleteDraw(eventIdx);
  const [stage, setStage] = useState<Stage>("shuffling");
  const inFront = useInFront();
  useBackButton(() => undefined);

  // What an earlier screen left in the cache may be from before the last draw.
  const count =
    record.isFetchedAfterMount && record.isSuccess ? record.data.todayDrawCount : undefined;
  // A refetch sets isFetching, which takes the retry buttons away until it settles.
  const hasNoRecord = stage === "shuffling" && record.isError && !record.isFetching;

  const goHome = (stoppedAd = false) => navigate("LuckyDraw", { eventIdx, stoppedAd });

  function confirm() {
    setStage("started");
    confirmation.mutate(uniqueId, {
      onSuccess: () => navigate("LuckyDrawPin", { eventIdx, rewardPin }),
      onError: () => setStage("unpaid"),
    });
  }

  // The prize is confirmed only from onEarned, so no other outcome pays it.
  function watchAd() {
    setStage("started");
    ad.watchAd({
      onEarned: confirm,
      onStopped() {
        // The screen leaves without waiting for the deletion to finish.
        deletion.mutate(uniqueId);
        goHome(true);
      },
      onFailed: () => setStage("adFailed"),
      onRefused: () => setStage("adRefused"),
    });
  }

  // "unpaid" repeats only the confirmation, so an advertisement already watched is not asked for
  // twice.
  function retry() {
    if (stage === "unpaid") confirm();
    else if (stage === "adRefused") watchAd();
    else void record.refetch();
  }

  // An effect event reads the current count and functions without making them dependencies, which
  // would restart the timer on every render.
  const reveal = useEffectEvent(() => inFront(count === 0 ? watchAd : confirm));
  useEffect(() => {
    if (stage !== "shuffling" || count === undefined) return;
    const timer = setTimeout(() => reveal(), SUSPENSE_MS);
    // A changed stage or count, or an unmount, drops the pending timer, so the reveal cannot start
    // twice.
    return () => clearTimeout(timer);
  }, [stage, count]);

  return (
    <View style={classes("flex bg-slate50 align-center pt-250 pb-100")}>
      <AnimSingleCard />
      {hasNoRecord || stage === "adRefused" || stage === "unpaid" ? (
        <View style={classes("mt-60 gap-20")}>
          <RoundButton text="다시 시도" onPress={retry} />
          <RoundButton isSecondary text="돌아가기" onPress={() => goHome()} />
        </View>
      ) : (
        count === 0 && (
          <View style={classes("mt-auto align-center gap-6")}>
            <View style={classes("flex-row align-center gap-6")}>
              <Drawing
                shapes={infoMark}
                grid={[22, 22]}
                stroke={1.5}
                width={22}
                height={22}
                color={grey}
              />
              <Base size={28} color={grey}>
                광고가 곧 나와요.
              </Base>
            </View>
            <Base size={28} color={grey}>
              광고 시청 후 핀이 지급돼요.
            </Base>
          </View>
        )
      )}
      <NoticeDialog
        isDismissible
        isVisible={stage === "adFailed"}
        {...adNotices.loadFailed}
        onConfirm={() => {
          // Closes the dialog; going back to "shuffling" instead would start the timer anew.
          setStage("started");
          goHome();
        }}
      />
    </View>
  );
}
