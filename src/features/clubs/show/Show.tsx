/*
 * Reads the club of the current stack and builds its screen: header, swipeable tabs and popups.
 * The same club object is passed down to the header, the tab bar and the pages, so a fresh answer
 * to the query reaches them together.
 */
import { createMaterialTopTabNavigator } from "@react-navigation/material-top-tabs";
import { useQuery } from "@tanstack/react-query";
import { useEffect } from "react";
import { View } from "react-native";

import { useStackId } from "@/core/navigation/stackIds";
import { screenLog } from "@/core/screenLog";
import { classes } from "@/core/styles";
import type { HeaderNavigation } from "@/ui/headers/back";
import { pagerProps } from "@/ui/tabs/pagerProps";

import { ClubPopups } from "../popups/ClubPopups";
import { clubQuery } from "../queries";
import { ClubHeader } from "./ClubHeader";
import { ClubTabBar } from "./ClubTabBar";
import { clubTabs } from "./tabs";

/**
 * Made once, outside the component: a navigator created during a render would be a new component
 * type each time, and the tabs would lose their state.
 */
const Tab = createMaterialTopTabNavigator();

/** The club screen: its header over five tabs. */
export function Show({ navigation }: { navigation: HeaderNavigation }) {
  // The stack has just fetched it.
  const { data: club } = useQuery({ ...clubQuery(useStackId("clubId")), refetchOnMount: false });
  // The root logs only the innermost route, which is one of the tabs.
  useEffect(() => screenLog("ClubShow"), []);
  // The hooks stand above this return because they must run in the same order on each render, with
  // or without a club.
  if (!club) return null;

  return (
    <View style={classes("flex bg-white")}>
      <ClubHeader club={club} navigation={navigation} />
      <Tab.Navigator
        {...pagerProps}
        backBehavior="none"
        screenOptions={{ sceneStyle: classes("bg-white") }}
        tabBar={(props) => <ClubTabBar {...props} club={club} />}
      >
        {clubTabs.map(({ name, label, Page }) => (
          <Tab.Screen key={name} name={name} options={{ tabBarLabel: label }}>
            {() => <Page club={club} />}
          </Tab.Screen>
        ))}
      </Tab.Navigator>
      <ClubPopups clubId={club.id} />
    </View>
  );
}
