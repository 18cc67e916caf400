/*
 * Draws the tab bar from the navigator's state, and hands presses back to the navigator. The
 * focused tab is found by its index alone: with `state.index` 1 the second cell is bold,
 * underlined and announced as selected.
 */
import type { MaterialTopTabBarProps } from "@react-navigation/material-top-tabs";
import { Pressable, View } from "react-native";

import { classes } from "@/core/styles";
import { Base } from "@/ui/Base";
import { labelOfTab, pressTab } from "@/ui/tabs/topTabs";

/** Equal cells, the focused one underlined. The pages never slide, so neither does the line. */
export function UserPostsTabBar({ state, descriptors, navigation }: MaterialTopTabBarProps) {
  // The underline reaches 2 below its cell to cover the grey border of the bar. A long press only
  // emits its event and changes no tab by itself.
  return (
    <View role="tablist" style={classes("flex-row bg-white border-bottom-2 border-gray100")}>
      {state.routes.map((route, index) => (
        <Pressable
          key={route.key}
          role="tab"
          aria-selected={index === state.index}
          style={classes("flex h-88 flex-center")}
          onPress={() => pressTab(navigation, route, index === state.index)}
          onLongPress={() => navigation.emit({ type: "tabLongPress", target: route.key })}
        >
          <Base size={30} isBold={index === state.index}>
            {labelOfTab(route, descriptors[route.key]?.options)}
          </Base>
          {index === state.index && (
            <View style={classes("absolute left-0 right-0 bottom-n2 h-4 bg-black")} />
          )}
        </Pressable>
      ))}
    </View>
  );
}
