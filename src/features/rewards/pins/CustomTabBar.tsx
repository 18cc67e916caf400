/*
 * Draws one pressable label for each route of a top tab navigator and leaves the change of tab to
 * pressTab. The navigator owns the focused index; this bar keeps no state of its own.
 */
import type { MaterialTopTabBarProps } from "@react-navigation/material-top-tabs";
import { Pressable, View } from "react-native";

import { classes } from "@/core/styles";
import { Base } from "@/ui/Base";
import { labelOfTab, pressTab } from "@/ui/tabs/topTabs";

/** The tab bar of the pin shop and the pin history: labels from the left, the focused one underlined. */
export function CustomTabBar({ state, descriptors, navigation }: MaterialTopTabBarProps) {
  return (
    <View style={classes("flex-row align-center px-30 bg-slate50")}>
      {state.routes.map((route, index) => {
        // Descriptors are looked up by the route's key, not its name. A missing one only leaves
        // the options undefined.
        const options = descriptors[route.key]?.options;
        // An unfocused tab keeps a transparent border of the same width, so the labels do not jump
        // when the focus moves.
        const isFocused = index === state.index;
        return (
          <Pressable
            key={route.key}
            role="button"
            aria-selected={isFocused}
            aria-label={options?.tabBarAccessibilityLabel}
            style={classes(
              `mr-44 py-20 border-bottom-4 ${isFocused ? "border-blue" : "border-transparent"}`,
            )}
            onPress={() => pressTab(navigation, route, isFocused)}
          >
            <Base size={32} isBold={isFocused}>
              {labelOfTab(route, options)}
            </Base>
          </Pressable>
        );
      })}
    </View>
  );
}
