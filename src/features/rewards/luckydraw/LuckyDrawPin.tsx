/*
 * Tells the member how many pins were paid and offers a further draw in return for an
 * advertisement. The amount arrives as a route parameter from the draw itself, while the event
 * record decides whether another draw is offered. An earned advertisement leads back to
 * LuckyDrawCard, and a stopped or failed one leads to the event's home.
 */
import { useState } from "react";
import { ScrollView, View } from "react-native";
import Animated from "react-native-reanimated";

import { navigate } from "@/core/navigation/navigate";
import type { RootScreenProps } from "@/core/navigation/rootRoute";
import { useBackButton } from "@/core/navigation/useBackButton";
import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { Base } from "@/ui/Base";
import { Drawing } from "@/ui/icons/Drawing";

import { Back } from "../daily/Back";
import { adNotices, NoticeDialog } from "../daily/dialogs";
import { goMissionHome } from "../daily/EventHome";
import { formatNumber } from "../daily/formatNumber";
import { popIn } from "../daily/popIn";
import { useEventQuery } from "../daily/useEventQuery";
import { useAdStep } from "../shared/useAdStep";
import { prizeArtwork } from "./artwork";
import { luckyDrawQuery } from "./queries";
import { RoundButton } from "../daily/RoundButton";
import { shareLuckyDraw } from "./shareLuckyDraw";

export default function LuckyDrawPin({ route }: RootScreenProps<"LuckyDrawPin">) {
  const { eventIdx, rewardPin } = route.params;
  const { data: event } = useEventQuery(luckyDrawQuery(eventIdx));
  const ad = useAdStep("lucky-draw");
  const [hasAdFailed, setHasAdFailed] = useState(false);
  useBackButton(() => undefined);
  // Until the record has come this is false, so the button for another draw is shown. At a count
  // of 2 the button gives way to the line about the extra pins.
  const isDone = event?.todayDrawCount === 2;

  // The failure dialog is closed before leaving, so that it is not still open if this screen is
  // shown again.
  function goHome(stoppedAd = false) {
    setHasAdFailed(false);
    navigate("LuckyDraw", { eventIdx, stoppedAd });
  }

  // Here the advertisement comes before the draw. With the count at 1, the reveal then confirms
  // straight away; for the first draw, with the count at 0, it is the reveal that plays the
  // advertisement.
  function drawAgain() {
    ad.watchAd({
      onEarned: () => navigate("LuckyDrawCard", { eventIdx }),
      // No new draw has been made at this point, so there is nothing to delete, unlike a stop
      // during the reveal.
      onStopped: () => goHome(true),
      onFailed: () => setHasAdFailed(true),
    });
  }

  return (
    <View style={classes("flex bg-slate50")}>
      <Back onBack={() => goHome()} share={() => shareLuckyDraw(eventIdx, event)} />
      <ScrollView bounces={false} contentContainerStyle={classes("f-1 align-center pb-100")}>
        <View style={classes("f-1 flex-center")}>
          <Base size={34} isBold>
            축하드려요!
          </Base>
          <Base role="heading" size={40} isBold color={palette.blue} style={classes("my-10")}>
            {`토브린 ${formatNumber(rewardPin)}핀 지급 완료`}
          </Base>
          {isDone && (
            <Base size={28} color="#797979">
              광고 시청하고 핀을 더 받았어요!
            </Base>
          )}
          <Animated.View style={[classes("my-50"), popIn]}>
            <Drawing
              shapes={prizeArtwork}
              grid={[460, 460]}
              width={vw(460)}
              height={vw(460)}
              color={palette.blue}
            />
          </Animated.View>
        </View>
        <View style={classes("w-600 gap-20")}>
          <Base color="#797979" style={classes("text-center")}>
            적립된 핀은 [보유핀 내역보기]에서 확인할 수 있어요.
          </Base>
          {!isDone && (
            <RoundButton text="광고보고 핀 더 받기" isLoading={ad.isLoading} onPress={drawAgain} />
          )}
          <RoundButton isSecondary text="혜택 홈으로 가기" onPress={goMissionHome} />
        </View>
      </ScrollView>
      <NoticeDialog
        isDismissible
        isVisible={hasAdFailed}
        {...adNotices.loadFailed}
        onConfirm={() => goHome()}
      />
    </View>
  );
}
