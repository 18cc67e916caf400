import { useIsFocused } from "@react-navigation/native";
import { useMutation } from "@tanstack/react-query";
import { useEffect, useLayoutEffect, useRef, useState } from "react";
import { View } from "react-native";

import { messageOf } from "@/core/api/client";
import type { RootScreenProps } from "@/core/navigation/rootRoute";
import { useAuth } from "@/core/session/useAuth";
import { getBluePinInfo } from "@/core/store/slices/bluepinInfo";
import { useAppDispatch } from "@/core/store/store";
import { classes } from "@/core/styles";
import { flash } from "@/core/utils/flash";
import { asset } from "@/core/utils/images";
import { leave } from "@/ui/headers/back";
import { NewTab } from "@/ui/headers/NewTab";
import { ListNotice } from "@/ui/lists/ListNotice";
import { SlowLoading } from "@/ui/loading/SlowLoading";
import { type ShareHandle, ShareModal } from "@/ui/share/ShareModal";

import { useSummaryPeriod } from "../queries";
import { Diary } from "./Diary";
import { EarlyAccess, NotYetPublished } from "./notices";
import { apiRequestPaid, keepPaidInfo, usePaidInfo, useSimpleUser } from "./queries";

const NO_MEMBER = "회원 정보를 가져오는데 실패했습니다.";

/** The record diary of the year that is over: one's own, or that of the member in the route. */
export default function MyRecordSummary({ navigation, route }: RootScreenProps<"MyRecordSummary">) {
  const dispatch = useAppDispatch();
  const { state, user } = useAuth();
  const ownId = Number(user?.member_idx) || undefined;
  const memberId = Number.parseInt(String(route.params?.memberId), 10) || undefined;
  const isMySummary = !memberId || memberId === ownId;

  const period = useSummaryPeriod();
  const title = period.data && `${period.data.prevYear}’ 볼링 다이어리(feat. tovrin)`;
  const paidInfo = usePaidInfo(memberId, Boolean(user));
  const other = useSimpleUser(user && !isMySummary ? memberId : undefined);
  const summaryUser = isMySummary
    ? user && { nickName: user.nick_name, picture: user.picture }
    : other.data;

  const [isClosed, setClosed] = useState(false);
  const { error } = paidInfo;
  const refusal = isMySummary ? messageOf(error) : "기록이 공개되지 않았습니다.";
  const isEarly = refusal === "WRONG_PERIOD";
  const [, attendance] = /LOW_ATTENDANCE_(\d+)/.exec(refusal ?? "") ?? [];
  const hasNotice = isEarly || attendance !== undefined;

  function closeModalAndBack() {
    setClosed(true);
    leave(navigation);
  }

  const purchase = useMutation({
    mutationFn: apiRequestPaid,
    onSuccess(info) {
      keepPaidInfo(info, memberId);
      flash("기록이 공개되었습니다.");
    },
    onError(failure) {
      flash(messageOf(failure));
      // Whoever has left by then is not sent back once more.
      if (navigation.isFocused()) closeModalAndBack();
    },
  });
  function requestPaid() {
    if (!purchase.isPending) purchase.mutate();
  }

  useEffect(() => {
    if (state !== "guest") return;
    flash("로그인 후 이용해주세요.");
    navigation.replace("AuthNavigation", undefined);
  }, [state, navigation]);

  useEffect(() => {
    if (ownId) dispatch(getBluePinInfo());
  }, [dispatch, ownId, memberId]);

  const isFocused = useIsFocused();
  useEffect(() => {
    // An expired login says nothing, and leads to the sign-in by itself.
    if (!isFocused || !error || hasNotice || messageOf(error) === undefined) return;
    flash(refusal);
    leave(navigation);
  }, [isFocused, error, hasNotice, refusal, navigation]);

  useEffect(() => {
    if (other.error) flash(NO_MEMBER);
  }, [other.error]);

  const shareSheet = useRef<ShareHandle>(null);
  useLayoutEffect(() => {
    const openShare = () => shareSheet.current?.setVisible(true);
    navigation.setOptions({
      header: () => (
        <NewTab
          navigation={navigation}
          title={title}
          share={title && isMySummary ? openShare : undefined}
          style={classes("bg-sky100")}
        />
      ),
    });
  }, [navigation, title, isMySummary]);

  const failed = [period, other].find(({ isError }) => isError);
  return (
    <View style={classes("flex bg-sky100")}>
      {paidInfo.data && period.data && summaryUser ? (
        <Diary
          year={period.data.prevYear}
          summaryUser={summaryUser}
          memberId={memberId}
          isOwn={isMySummary}
        />
      ) : failed ? (
        <ListNotice kind="failed" onRetry={() => void failed.refetch()}>
          {failed === other ? NO_MEMBER : messageOf(failed.error)}
        </ListNotice>
      ) : (
        !error && <SlowLoading />
      )}

      <NotYetPublished
        isVisible={isEarly && !isClosed}
        name={user?.member_name}
        period={period.data}
        close={closeModalAndBack}
      />
      <EarlyAccess
        isVisible={attendance !== undefined && !isClosed}
        name={user?.member_name}
        period={period.data}
        attendance={Number(attendance)}
        close={closeModalAndBack}
        requestPaid={requestPaid}
      />
      {user && title && (
        <ShareModal
          ref={shareSheet}
          title={user.nick_name}
          description={title}
          imageURL={asset(user.picture || "profile.jpg")}
          redirect="record/summary"
          redirectParams={{ memberId: user.member_idx }}
        />
      )}
    </View>
  );
}
