/*
 * The start page of the card draw, which leads to the screen where a card is drawn. The number of
 * draws made today steers it: the first opens directly, while a further one asks for an ad first.
 * Both an ad stopped here and a `stoppedAd` parameter set from elsewhere end in the same `dialog`
 * state, so at most one of the two notices is open at a time.
 */
import { useIsFocused } from "@react-navigation/native";
import { useEffect, useState } from "react";
import { View } from "react-native";

import { navigate } from "@/core/navigation/navigate";
import type { RootScreenProps } from "@/core/navigation/rootRoute";
import { palette } from "@/core/palette";
import { useMemberAction } from "@/core/session/useMemberAction";
import { classes } from "@/core/styles";
import { Base } from "@/ui/Base";

import { adNotices, NoticeDialog } from "../daily/dialogs";
import { EventHome, goMissionHome } from "../daily/EventHome";
import { formatNumber } from "../daily/formatNumber";
import { useEventQuery } from "../daily/useEventQuery";
import { useAdStep } from "../shared/useAdStep";
import { LuckyDrawAnimCard } from "./LuckyDrawAnimCard";
import { luckyDrawQuery } from "./queries";
import { shareLuckyDraw } from "./shareLuckyDraw";

/**
 * Indexed by today's count: 0 starts, 1 offers the ad. A count of 2 or more finds no entry and
 * falls back to the text for being done, as does a count that has not loaded, since that is read
 * as 2.
 */
const buttonTexts = ["뽑기 시작하기", "광고보고 한번 더 뽑기"];

/**
 * Used when nothing has been drawn today. As `start` shows no ad at that count, this text belongs
 * to a stop reported through `stoppedAd`.
 */
const payoutStopped = {
  title: "핀 지급 실패",
  text: "끝까지 광고 시청을 하지 않아\n핀을 지급받지 못했어요 😥",
};

export default function LuckyDraw({ route, navigation }: RootScreenProps<"LuckyDraw">) {
  const { eventIdx, rewardType, stoppedAd } = route.params;
  const isFocused = useIsFocused();
  const query = useEventQuery(luckyDrawQuery(eventIdx));
  const event = query.data;
  const ad = useAdStep("lucky-draw");
  const asMember = useMemberAction();
  const [dialog, setDialog] = useState<"stopped" | "loadFailed">();
  const count = event?.todayDrawCount;

  // Clearing the parameter after the dialog opens keeps the notice from returning at the next
  // focus. If the screen loses focus within the 200 ms, the cleanup cancels the timer but the
  // parameter stays true, so the notice gets another chance later.
  useEffect(() => {
    if (!isFocused || !stoppedAd) return;
    const timer = setTimeout(() => {
      setDialog("stopped");
      navigation.setParams({ stoppedAd: false });
    }, 200);
    return () => clearTimeout(timer);
  }, [isFocused, stoppedAd, navigation]);

  function start() {
    // The first draw hands `rewardType` on to the card screen; a draw earned by an ad goes there
    // without it.
    if (count === 0) return navigate("LuckyDrawCard", { eventIdx, rewardType });
    // Exactly 0 skips this step, so it also applies while the count is unknown. Leaving for the
    // card screen waits for `onEarned`; the other two outcomes stay here and pick a notice.
    ad.watchAd({
      onEarned: () => navigate("LuckyDrawCard", { eventIdx }),
      onStopped: () => setDialog("stopped"),
      onFailed: () => setDialog("loadFailed"),
    });
  }

  return (
    <>
      <EventHome
        query={query}
        ticker={{ gameCategory: "Lucky", winnerList: event ? event.winnerList : [] }}
        buttonText={buttonTexts[count ?? 2] ?? "이미 참여 완료했어요"}
        doneNotice={count === 2 ? "새로운 뽑기는 다음날 열려요!" : undefined}
        isAdLoading={ad.isLoading}
        onPress={() => asMember(start)}
        onShare={() => shareLuckyDraw(eventIdx, event)}
      >
        <View style={classes("f-1 w-full flex-center pt-20 pb-100")}>
          <View style={classes("bg-white rounded-60 px-30 py-12 shadow1")}>
            <Base size={28} isBold color={palette.blue}>
              100% 당첨
            </Base>
          </View>
          <Base role="heading" size={62} isBold style={classes("mt-24 mb-12")}>
            행운의 카드뽑기
          </Base>
          <Base size={30} color="#797979" style={classes("mb-80")}>
            {event?.rewardType === "auto"
              ? `매일 최대 ${formatNumber(event.maxReward)}핀까지 받을 수 있어요`
              : "오늘의 행운 뽑고 핀 받아가세요!"}
          </Base>
          <LuckyDrawAnimCard />
        </View>
      </EventHome>
      <NoticeDialog
        isDismissible
        isVisible={dialog === "stopped"}
        {...(count === 0 ? payoutStopped : adNotices.retryStopped)}
        onConfirm={() => setDialog(undefined)}
      />
      <NoticeDialog
        isDismissible
        isVisible={dialog === "loadFailed"}
        {...adNotices.loadFailed}
        onConfirm={() => {
          // Closes the notice before leaving, so that it is not still open if this screen is shown
          // again.
          setDialog(undefined);
          goMissionHome();
        }}
      />
    </>
  );
}
