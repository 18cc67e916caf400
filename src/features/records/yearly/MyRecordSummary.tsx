/*
 * Decides what the diary screen shows: the diary, a refusal, a failure or a loading state. The
 * screen first needs a user from the guard and works out whose diary is asked for. `DiaryContent`
 * then runs three queries side by side, for the period, the paid state and the other member, and
 * checks their results in a fixed order. The diary itself is rendered when the year and the person
 * to show are both known.
 */
import { useQuery } from "@tanstack/react-query";
import { useEffect } from "react";
import { View } from "react-native";

import { messageOf } from "@/core/api/client";
import type { RootScreenProps } from "@/core/navigation/rootRoute";
import { useMemberGuard } from "@/core/session/useMemberGuard";
import type { AuthUser } from "@/core/session/types";
import { getBluePinInfo } from "@/core/store/slices/bluepinInfo";
import { useAppDispatch } from "@/core/store/store";
import { classes } from "@/core/styles";
import { parseId } from "@/core/wire";
import { FailedNotice } from "@/ui/lists/FailedNotice";
import { ListNotice } from "@/ui/lists/ListNotice";
import { SlowLoading } from "@/ui/loading/SlowLoading";

import { summaryPeriodQuery } from "../queries";
import { ClosedDiary } from "./ClosedDiary";
import { Diary } from "./Diary";
import { DiaryHeader } from "./DiaryHeader";
import { paidInfoQuery, simpleUserQuery } from "./queries";
import { readRefusal } from "./refusal";

/** The record diary of last year: the user's own, or that of the member in the route. */
export default function MyRecordSummary({ route }: RootScreenProps<"MyRecordSummary">) {
  const user = useMemberGuard("로그인 후 이용해주세요.");
  // A missing id, or one that `parseId` turns into something falsy, becomes undefined, which
  // stands for the user's own diary from here on.
  const memberId = parseId(route.params?.memberId) || undefined;
  // A route that carries the user's own id counts as their own diary too, so it can be shared and
  // needs no look-up of the member.
  const isMySummary = !memberId || memberId === parseId(user?.member_idx);

  // The key makes React start afresh when the route changes to another member; otherwise the
  // scroll state of the former diary would carry over.
  return (
    <View style={classes("flex bg-sky100")}>
      <DiaryHeader sharer={isMySummary ? user : undefined} />
      {user ? (
        <DiaryContent key={memberId} user={user} memberId={memberId} isMySummary={isMySummary} />
      ) : (
        <SlowLoading />
      )}
    </View>
  );
}

interface DiaryContentProps {
  user: AuthUser;
  memberId: number | undefined;
  isMySummary: boolean;
}

function DiaryContent({ user, memberId, isMySummary }: DiaryContentProps) {
  const period = useQuery(summaryPeriodQuery());
  const paidInfo = useQuery(paidInfoQuery(memberId));
  // For one's own diary no id goes in, because name and picture come from the session.
  const otherUser = useQuery(simpleUserQuery(isMySummary ? undefined : memberId));
  const summaryUser = isMySummary
    ? { nickName: user.nick_name, picture: user.picture }
    : otherUser.data;

  const dispatch = useAppDispatch();
  // Runs on mount, whichever of the branches below is rendered.
  useEffect(() => {
    dispatch(getBluePinInfo());
  }, [dispatch]);

  // Comes first, so a refusal wins over a failure of the other queries. `isLoadingError` means
  // that the first load failed; a later refetch that fails leaves the data, and so the diary, in
  // place. The period may still be undefined here.
  if (paidInfo.isLoadingError) {
    const refusal = readRefusal(messageOf(paidInfo.error) ?? "", isMySummary);
    return (
      <ClosedDiary
        refusal={refusal}
        name={user.member_name}
        period={period.data}
        memberId={memberId}
      />
    );
  }
  if (period.isLoadingError)
    return <FailedNotice error={period.error} onRetry={() => void period.refetch()} />;
  if (otherUser.isLoadingError) {
    return (
      <ListNotice kind="failed" onRetry={() => void otherUser.refetch()}>
        회원 정보를 가져오는데 실패했습니다.
      </ListNotice>
    );
  }
  // For another member `summaryUser` is undefined until the look-up arrives, so this also waits
  // for that query.
  if (paidInfo.isPending || !period.data || !summaryUser) return <SlowLoading />;
  return <Diary year={period.data.prevYear} summaryUser={summaryUser} memberId={memberId} />;
}
