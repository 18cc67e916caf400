import {
  createMaterialTopTabNavigator,
  type MaterialTopTabBarProps,
} from "@react-navigation/material-top-tabs";
import type { ComponentType } from "react";

import { classes } from "@/core/styles";
import { pagerProps } from "@/ui/tabs/pagerProps";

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
      {...pagerProps}
      style={[classes("bg-slate50"), pagerProps.style]}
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
