/*
 * Gives a signed-in member the day's free ways to earn pins as a column of rows. FreePin mounts
 * the rows only when the guard hook returns a user, so the queries in FreePinRows never start for
 * a guest, who sees just the title. The card and timer rows wait for their daily event: while it
 * is loading or null, the row is left out altogether.
 */
import { View } from "react-native";

import { navigate } from "@/core/navigation/navigate";
import { useMemberGuard } from "@/core/session/useMemberGuard";
import { classes } from "@/core/styles";
import { useFailureToast } from "@/core/useFailureToast";
import { attendanceQuery } from "@/features/rewards/queries";
import { CategoryTitle } from "@/ui/cards/CategoryTitle";

import { AdViewRow } from "./AdViewRow";
import { FreePinRow } from "./FreePinRow";
import { dailyEventQuery } from "./queries";
import { useTabQuery } from "./useTabQuery";

/**
 * The daily limits are held here and not read from the event. Each one feeds both the counter and
 * the test for a finished row: with 2 cards drawn, the row shows 2/2, changes its button text and
 * turns grey.
 */
const CARD_DRAWS = 2;
const TIMER_TRIES = 5;

/** Today's free ways to earn pins. It sends a guest to the sign-in. */
export function FreePin() {
  const user = useMemberGuard("로그인 후 이용해주세요.");
  return (
    <View>
      <CategoryTitle title="💸 무료로 ‘핀’ 받아가세요!" root="" />
      {user && <FreePinRows />}
    </View>
  );
}

function FreePinRows() {
  // Until this query has data, `isDone` falls back to false, so the attendance row is there from
  // the first render in its blue, unfinished look.
  const checkIns = useTabQuery(attendanceQuery());
  useFailureToast(checkIns);
  const { data: cards } = useTabQuery(dailyEventQuery("lucky-draw"));
  const { data: timer } = useTabQuery(dailyEventQuery("second-challenge"));

  return (
    <View style={classes("gap-30 px-26 py-30 rounded-40 bg-slate50")}>
      <FreePinRow
        icon="attendance"
        title="출석체크하고"
        subtitle="매일 5핀받기"
        button="출석하기"
        color="blue"
        isDone={checkIns.data?.attendance.some(({ isToday }) => isToday) ?? false}
        onPress={() => navigate("Attendance")}
      />
      <AdViewRow />
      {cards && (
        <FreePinRow
          icon="cards"
          title="카드뽑고"
          subtitle={cards.subTitle}
          counter={{ count: cards.todayDrawCount, limit: CARD_DRAWS }}
          button={cards.todayDrawCount >= CARD_DRAWS ? "뽑기완료" : "카드뽑기"}
          color="green"
          isDone={cards.todayDrawCount >= CARD_DRAWS}
          onPress={() =>
            navigate("LuckyDraw", { eventIdx: cards.id, rewardType: cards.rewardType })
          }
        />
      )}
      {timer && (
        <FreePinRow
          icon="timer"
          title={timer.title}
          subtitle={timer.subTitle}
          counter={{ count: timer.todayDrawCount, limit: TIMER_TRIES }}
          button="도전하기"
          color="green600"
          isDone={timer.todayDrawCount >= TIMER_TRIES}
          onPress={() =>
            navigate("SecondChallenge", { eventIdx: timer.id, rewardType: timer.rewardType })
          }
        />
      )}
    </View>
  );
}
