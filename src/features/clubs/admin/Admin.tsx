import {
  createMaterialTopTabNavigator,
  type MaterialTopTabBarProps,
} from "@react-navigation/material-top-tabs";
import { useIsFocused } from "@react-navigation/native";
import type { StackScreenProps } from "@react-navigation/stack";
import { useIsFetching } from "@tanstack/react-query";
import { useEffect } from "react";
import { View } from "react-native";

import { returnTo } from "@/core/navigation/navigate";
import { useStackId } from "@/core/navigation/stackIds";
import { useBackButton } from "@/core/navigation/useBackButton";
import { QUERY_KEY } from "@/core/query";
import { screenLog } from "@/core/screenLog";
import { classes } from "@/core/styles";
import { NewTab } from "@/ui/headers/NewTab";
import { TopTabBar } from "@/ui/tabs/TopTabBar";
import { pagerProps } from "@/ui/tabs/pagerProps";

import { useClub } from "../queries";
import { LEVEL } from "../shared/levels";
import { Boards } from "./boards/Boards";
import { Info } from "./info/Info";
import { Members } from "./members/Members";
import { type MemberEdit, useEditMember } from "./members/queries";
import { RecordTypes } from "./policy/RecordTypes";
import type { AdminRoutes } from "./routes";

type AdminProps = StackScreenProps<AdminRoutes, "Admin">;

const Tabs = createMaterialTopTabNavigator();

const ClubAdminTabBar = (bar: MaterialTopTabBarProps) => <TopTabBar {...bar} />;

/** Also where a link opened the club right at its administration. */
const showClubPage = (clubId: number) =>
  returnTo(["ClubsNavigation", "Show"], { club_idx: String(clubId) });

export function Admin(props: AdminProps) {
  const clubId = useStackId("clubId");
  useBackButton(() => showClubPage(clubId));
  // The root logs only the innermost route, which is one of the tabs.
  useEffect(() => screenLog("ClubAdmin"), []);
  return (
    <View style={classes("flex bg-white")}>
      <NewTab navigation={props.navigation} title="클럽 관리" />
      <AdminTabs {...props} clubId={clubId} />
    </View>
  );
}

function AdminTabs({ clubId, route }: AdminProps & { clubId: number }) {
  // Read here and not by the parent, which would hand down the rights that a refused hand-over gives
  // back only after it has ended: the tabs would be closed and built anew.
  const { club } = useClub(clubId);
  const edit = useEditMember(clubId, club?.chatRoom);
  // The record loses its rights before the hand-over is answered, and a failure gives them back.
  const isAllowed =
    Boolean(club?.my?.isManager) || edit.pending.some(({ level }) => level === LEVEL.master);
  useLeaveUnless(isAllowed || !club, clubId);

  const editMember = (change: MemberEdit) =>
    edit.mutate(change, {
      onSuccess: () => change.level === LEVEL.master && showClubPage(clubId),
    });

  if (!club || !isAllowed) return null;
  return (
    <Tabs.Navigator
      {...pagerProps}
      tabBar={ClubAdminTabBar}
      screenOptions={{ swipeEnabled: false, lazy: true }}
    >
      <Tabs.Screen name="Members" options={{ tabBarLabel: "회원관리" }}>
        {() => <Members club={club} onEdit={editMember} />}
      </Tabs.Screen>
      <Tabs.Screen name="Info" options={{ tabBarLabel: "클럽정보" }}>
        {() => <Info club={club} center={route.params?.center} />}
      </Tabs.Screen>
      <Tabs.Screen name="Boards" options={{ tabBarLabel: "게시판관리" }}>
        {() => <Boards club={club} />}
      </Tabs.Screen>
      <Tabs.Screen name="RecordTypes" options={{ tabBarLabel: "점수입력관리" }}>
        {() => <RecordTypes club={club} />}
      </Tabs.Screen>
    </Tabs.Navigator>
  );
}

/** Sends others back to the club page. A cached record may be older than a promotion, so it waits. */
function useLeaveUnless(isAllowed: boolean, clubId: number): void {
  const isFocused = useIsFocused();
  const isFetching = useIsFetching({ queryKey: QUERY_KEY.CLUB(clubId).ROOT, exact: true }) > 0;
  const mustLeave = !isAllowed && isFocused && !isFetching;
  useEffect(() => {
    if (!mustLeave) return;
    // After the stacks around it have mounted, and the record's refetch has begun.
    const timer = setTimeout(() => showClubPage(clubId), 50);
    return () => clearTimeout(timer);
  }, [mustLeave, clubId]);
}
