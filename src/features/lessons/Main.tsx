/*
 * Lays out the two tabs of the lesson area, the home page and the search list. Both are lazy, so
 * the list does no work until it is first shown. Home opens the second tab by its route name, so
 * "List" must stay in step with that call.
 */
import { createMaterialTopTabNavigator } from "@react-navigation/material-top-tabs";

import { palette } from "@/core/palette";
import { classes, getOsFont } from "@/core/styles";
import { pagerProps } from "@/ui/tabs/pagerProps";

import { Home } from "./home/Home";
import type { LessonTabs } from "./routes";
import { List } from "./search/List";

const Tabs = createMaterialTopTabNavigator<LessonTabs>();

export function Main() {
  // pagerProps is spread first, so the props after it win. With backBehavior "none", going back
  // leaves the tabs instead of switching between them.
  return (
    <Tabs.Navigator
      {...pagerProps}
      backBehavior="none"
      screenOptions={{
        lazy: true,
        sceneStyle: classes("bg-sky100"),
        tabBarStyle: { backgroundColor: palette.sky100, elevation: 0, boxShadow: "none" },
        tabBarLabelStyle: { fontSize: 16, fontWeight: "bold", fontFamily: getOsFont(true) },
        tabBarAllowFontScaling: false,
        tabBarActiveTintColor: palette.blue,
        tabBarInactiveTintColor: palette.gray200,
        tabBarIndicatorStyle: { backgroundColor: palette.blue },
      }}
    >
      <Tabs.Screen name="Home" component={Home} options={{ title: "홈" }} />
      <Tabs.Screen name="List" component={List} options={{ title: "내주변" }} />
    </Tabs.Navigator>
  );
}
