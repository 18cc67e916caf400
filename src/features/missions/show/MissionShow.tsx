/*
 * Shows a mission to members only, first from the record in the route, if there is one, and then
 * from the query. `useLoginCheck` decides both whether the page may show and whether a guest is
 * sent back. One effect counts the visit and another refreshes the record and the member's pins;
 * both run again when the screen gets new params. The share sheet stays outside the page and is
 * opened from the header through a ref.
 */
import { useIsFocused } from "@react-navigation/native";
import { useQuery } from "@tanstack/react-query";
import { useEffect, useEffectEvent, useRef } from "react";
import { View } from "react-native";

import { replace } from "@/core/navigation/navigate";
import type { RootScreenProps } from "@/core/navigation/rootRoute";
import { useAuth } from "@/core/session/useAuth";
import { getBluePinInfo } from "@/core/store/slices/bluepinInfo";
import { useAppDispatch } from "@/core/store/store";
import { classes } from "@/core/styles";
import { flash } from "@/core/utils/flash";
import { parseId } from "@/core/wire";
import type { HeaderNavigation } from "@/ui/headers/back";
import { TransparentTab } from "@/ui/headers/TransparentTab";
import { FailedNotice } from "@/ui/lists/FailedNotice";
import { ListNotice } from "@/ui/lists/ListNotice";
import type { ShareHandle } from "@/ui/share/ShareModal";

import { countMissionView, missionQuery } from "../queries";
import { SIGN_IN_FOR_MISSIONS, typeLabels } from "../shared/labels";
import { MissionShare } from "../shared/MissionShare";
import { pages } from "./pages";

/** Loads one mission, counts the visit, and hands the record to the page of its type. */
export default function MissionShow({ navigation, route }: RootScreenProps<"MissionShow">) {
  const { params } = route;
  const dispatch = useAppDispatch();
  const shareSheet = useRef<ShareHandle>(null);
  const isMember = useLoginCheck(navigation);
  // A link can bring just `missionId`, while a card brings the whole record; the explicit id wins
  // if both are there.
  const id = parseId(params?.missionId ?? params?.mission?.id);
  // The 0 only completes the query's key when there is no id, as the query is then disabled. It
  // also waits until the user is known to be a member.
  const { data, isError, error, refetch } = useQuery({
    ...missionQuery(id ?? 0),
    enabled: Boolean(id) && isMember,
  });
  // The record from the route stands in until the query answers, and stays if it fails, so
  // `FailedNotice` appears only when there is nothing to show.
  const mission = data ?? params?.mission;

  // `params` is a dependency so that opening the same mission again with new params counts as
  // another visit. The count does not wait for the login check.
  useEffect(() => {
    if (id) countMissionView(id);
  }, [id, params]);

  // `refetch` ignores `enabled`, hence the same conditions here. It loads even if the cached
  // record is still fresh, and `cancelRefetch: false` joins a request that is already running,
  // such as the one from mounting, instead of starting it over.
  useEffect(() => {
    if (!id || !isMember) return;
    void refetch({ cancelRefetch: false });
    dispatch(getBluePinInfo());
  }, [id, params, isMember, refetch, dispatch]);

  const getMission = () => void refetch();
  // Undefined for a type without a page, which leaves just the header and the share sheet. The
  // `key` below gives each mission a page with state of its own.
  const Page = mission && pages[mission.type];

  return (
    <View style={classes("flex bg-slate50")}>
      {isMember && Page && <Page key={id} mission={mission} getMission={getMission} />}
      {isMember && !mission && (
        <View style={classes("pt-200")}>
          {!id && <ListNotice kind="empty">미션을 찾을 수 없습니다.</ListNotice>}
          {isError && <FailedNotice error={error} onRetry={getMission} />}
        </View>
      )}
      <TransparentTab navigation={navigation} share={() => shareSheet.current?.setVisible(true)} />
      {mission && (
        <MissionShare
          ref={shareSheet}
          mission={mission}
          description={`${typeLabels[mission.type]?.share ?? "미션"}에 참여해보세요!`}
        />
      )}
    </View>
  );
}

/** A page that a link opened as the first screen stays so many ms before a guest is sent away. */
const FIRST_SCREEN_DELAY = 1000;

/**
 * Has three outcomes: a member sees the page, a guest is sent away, and in any other state the
 * hook returns false and waits.
 */
function useLoginCheck(navigation: HeaderNavigation): boolean {
  const { state } = useAuth();
  // Without focus the screen leaves navigation alone, so it cannot move a screen that lies on top
  // of it.
  const mustLeave = useIsFocused() && state === "guest";

  // An effect event, so the timer runs the latest version without the effect having to depend on
  // it. With no screen to go back to, it replaces this one, which keeps the mission out of the
  // history.
  const sendAway = useEffectEvent(() => {
    flash(SIGN_IN_FOR_MISSIONS);
    if (navigation.canGoBack()) navigation.goBack();
    else replace("Main", { screen: "Mission" });
  });
  // Signing in or losing focus before the timer fires clears it, and nobody is sent away.
  useEffect(() => {
    if (!mustLeave) return;
    const timer = setTimeout(sendAway, navigation.canGoBack() ? 0 : FIRST_SCREEN_DELAY);
    return () => clearTimeout(timer);
  }, [mustLeave, navigation]);

  return state === "member";
}
