import {
  createMaterialTopTabNavigator,
  type MaterialTopTabBarProps,
} from "@react-navigation/material-top-tabs";
import type { ComponentType } from "react";

import { classes } from "@/core/styles";
import { pagerStyle } from "@/ui/tabs/pagerStyle";

import { CustomTabBar } from "./CustomTabBar";

const Tabs = createMaterialTopTabNavigator();

const renderTabBar = (bar: MaterialTopTabBarProps) => <CustomTabBar {...bar} />;

interface PinTabsProps {
  tabs: readonly { name: string; label: string; screen: ComponentType }[];
}

/** Top tabs on slate that change only by a press, and at once. */
export function PinTabs({ tabs }: PinTabsProps) {
  return (
    <Tabs.Navigator
      style={[classes("bg-slate50"), pagerStyle]}
      // The back button leaves the screen from any tab.
      backBehavior="none"
      tabBar={renderTabBar}
      screenOptions={{
        swipeEnabled: false,
        animationEnabled: false,
        sceneStyle: classes("bg-slate50"),
      }}
    >
      {tabs.map(({ name, label, screen }) => (
        <Tabs.Screen key={name} name={name} component={screen} options={{ tabBarLabel: label }} />
      ))}
    </Tabs.Navigator>
  );
}
