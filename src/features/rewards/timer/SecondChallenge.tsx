/*
 * Runs the home of the stopwatch challenge: it shows the target time, words its button by the
 * number of today's tries and leads on to the timer. The event query supplies both the count and
 * the target. A tap passes through `asMember` and then goes straight to the timer on the day's
 * first try, or through `useAdStep` on a later one. One notice dialog reports advertisements that
 * were stopped or failed, whether in this screen's own step or announced by the route's flags.
 */
import { useIsFocused } from "@react-navigation/native";
import { useEffect, useState } from "react";
import { View } from "react-native";

import { navigate } from "@/core/navigation/navigate";
import type { RootScreenProps } from "@/core/navigation/rootRoute";
import { palette } from "@/core/palette";
import { useMemberAction } from "@/core/session/useMemberAction";
import { classes } from "@/core/styles";
import { parseId } from "@/core/wire";
import { Base } from "@/ui/Base";

import { adNotices, NoticeDialog } from "../daily/dialogs";
import { EventHome } from "../daily/EventHome";
import { useEventQuery } from "../daily/useEventQuery";
import { useAdStep } from "../shared/useAdStep";
import { secondChallengeQuery } from "./queries";
import { targetText, TRIES_A_DAY } from "./rules";
import { SecondChallengeAnimCard } from "./SecondChallengeAnimCard";
import { shareChallenge } from "./shareChallenge";

/**
 * Adds the text for a reward lost by closing the advertisement early; the shared notices cover a
 * retry that was stopped and an advertisement that did not load.
 */
const notices = {
  ...adNotices,
  rewardStopped: {
    title: "보상 지급 실패",
    text: "끝까지 광고 시청을 하지 않아\n보상을 지급받지 못했어요 😥",
  },
};

/**
 * Before the event has come, `count` is undefined and falls back to the limit, so the button
 * offers no try yet. With a limit of 5, a count of 0 gives the plain start text, 2 gives the retry
 * text with (2/5), and 5 the text for a finished day.
 */
function buttonText(count = TRIES_A_DAY): string {
  if (count === 0) return "도전하기";
  return count < TRIES_A_DAY
    ? `광고보고 재도전 하기 (${count}/${TRIES_A_DAY})`
    : "이미 참여 완료했어요";
}

export default function SecondChallenge({ route, navigation }: RootScreenProps<"SecondChallenge">) {
  // `stoppedSuccesAd` and `stoppedFailAd` are one-time messages: the effect below turns them into
  // a notice and then resets both.
  const { eventIdx, rewardType, stoppedSuccesAd, stoppedFailAd } = route.params;
  const isFocused = useIsFocused();
  const query = useEventQuery(secondChallengeQuery(eventIdx));
  const event = query.data;
  const ad = useAdStep("second-challenge");
  const asMember = useMemberAction();
  // The notice keeps its text while it slides away.
  const [notice, setNotice] = useState({ ...notices.loadFailed, isVisible: false });
  const count = event?.todayDrawCount;
  const answerTime = event?.answerTime;

  useEffect(() => {
    // Waits for focus, so the notice does not come up behind another screen.
    if (!isFocused || !(stoppedSuccesAd || stoppedFailAd)) return;
    // Cancelled by the cleanup if the focus or a flag changes first; the flags then stay set, and
    // the notice comes with the next focus.
    const timer = setTimeout(() => {
      // If both flags are set, the lost reward is the one reported.
      setNotice({
        ...notices[stoppedSuccesAd ? "rewardStopped" : "retryStopped"],
        isVisible: true,
      });
      // Without this reset the same notice would come back each time the screen regains focus.
      navigation.setParams({ stoppedSuccesAd: false, stoppedFailAd: false });
    }, 0);
    return () => clearTimeout(timer);
  }, [isFocused, stoppedSuccesAd, stoppedFailAd, navigation]);

  function goSecondChallengeTimer() {
    const run = { eventIdx, rewardType, answerTime };
    // The day's first try needs no advertisement. The id is sent parsed here, as 0 if it has no
    // parsed form.
    if (count === 0)
      return navigate("SecondChallengeTimer", { ...run, eventIdx: parseId(eventIdx) ?? 0 });
    // The timer opens only from `onEarned`. After an advertisement that was stopped or did not
    // load, the member stays here with a notice and can tap again.
    ad.watchAd({
      onEarned: () => navigate("SecondChallengeTimer", run),
      onStopped: () => setNotice({ ...notices.retryStopped, isVisible: true }),
      onFailed: () => setNotice({ ...notices.loadFailed, isVisible: true }),
    });
  }

  return (
    <>
      <EventHome
        query={query}
        ticker={{ gameCategory: "Second", winnerList: event?.winnerList ?? [], timer: answerTime }}
        buttonText={buttonText(count)}
        doneNotice={count === TRIES_A_DAY ? "다음날 다시 참여할 수 있어요!" : undefined}
        isAdLoading={ad.isLoading}
        onPress={() => asMember(goSecondChallengeTimer)}
        onShare={() => shareChallenge(eventIdx, event)}
      >
        <View style={classes("f-1 flex-center pt-40 pb-20")}>
          <View role="heading" style={[classes("flex-row gap-10"), { alignItems: "baseline" }]}>
            <Base size={70} isBold color={palette.red}>
              {`${targetText(answerTime)}초`}
            </Base>
            <Base size={50} isBold>
              맞추고
            </Base>
          </View>
          <Base size={50} isBold style={classes("mb-60")}>
            푸짐한 선물받을 주인공은?
          </Base>
          <SecondChallengeAnimCard />
        </View>
      </EventHome>
      <NoticeDialog {...notice} onConfirm={() => setNotice({ ...notice, isVisible: false })} />
    </>
  );
}
