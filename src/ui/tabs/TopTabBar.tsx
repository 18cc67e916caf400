/*
 * Draws one pressable cell per route and a line under them that is moved by the navigator's
 * animated `position`. Colours, labels and the stretch of the line come from `state.index`
 * instead, so they change when the navigation state does, not with the finger. Presses go through
 * `pressTab`, which lets listeners object before it navigates, and are then reported to the owner.
 */
import type { MaterialTopTabBarProps } from "@react-navigation/material-top-tabs";
import { Animated, Pressable, useWindowDimensions, View } from "react-native";
import Reanimated from "react-native-reanimated";

import { palette } from "@/core/palette";
import { classes } from "@/core/styles";

import { Base } from "../Base";
import { labelOfTab, pressTab } from "./topTabs";

interface TopTabBarProps extends MaterialTopTabBarProps {
  /** Routes with news: a red dot stands beside their label. */
  marked?: readonly string[];
  /** After the navigator has been told. */
  onPress?: (routeName: string) => void;
}

/** The `tabBar` of a top-tab navigator: equal cells, and a line that follows the swiped pages. */
export function TopTabBar({
  state,
  descriptors,
  navigation,
  position,
  marked = [],
  onPress,
}: TopTabBarProps) {
  const { width } = useWindowDimensions();
  // The cells share the window's width, so the bar has to span it. With a width of 400 and 4
  // routes a cell is 100; at position 1.5, halfway through a swipe, the line is shifted by 150.
  const cell = width / state.routes.length;
  const labels = state.routes.map((route) => labelOfTab(route, descriptors[route.key]?.options));
  // Its length sets the stretch of the line, (length + 2) / 5: a label of 3 characters gives 1,
  // one of 8 gives 2.
  const selected = labels[state.index] ?? "";

  function press(route: (typeof state.routes)[number], isSelected: boolean) {
    pressTab(navigation, route, isSelected);
    // Runs even if the tab was already selected or a listener prevented the navigation.
    onPress?.(route.name);
  }

  // The line needs two nested views: `position` is a value of React Native's own `Animated`, which
  // the outer view takes, while the transition of the stretch belongs to Reanimated on the inner
  // one.
  return (
    <View
      role="tablist"
      style={[classes("flex-row bg-white border-bottom-2"), { borderBottomColor: palette.gray100 }]}
    >
      {state.routes.map((route, index) => {
        // The fallback keeps the destructuring from throwing when a route has no descriptor.
        const { tabBarAccessibilityLabel, tabBarButtonTestID } =
          descriptors[route.key]?.options ?? {};
        const isSelected = index === state.index;
        return (
          <Pressable
            key={route.key}
            role="tab"
            aria-selected={isSelected}
            aria-label={tabBarAccessibilityLabel}
            testID={tabBarButtonTestID}
            onPress={() => press(route, isSelected)}
            onLongPress={() => navigation.emit({ type: "tabLongPress", target: route.key })}
            style={classes("flex flex-center h-80")}
          >
            <View>
              <Base size={26} isBold color={isSelected ? palette.black : palette.gray200}>
                {labels[index]}
              </Base>
              {marked.includes(route.name) && (
                <View
                  testID="tab-mark"
                  style={classes("position-absolute top-0 right-n12 w-8 h-8 rounded-4 bg-red")}
                />
              )}
            </View>
          </Pressable>
        );
      })}
      <Animated.View
        style={[
          classes("position-absolute left-0 bottom-0 align-center"),
          {
            width: cell,
            transform: [
              { translateX: position.interpolate({ inputRange: [0, 1], outputRange: [0, cell] }) },
            ],
          },
        ]}
      >
        <Reanimated.View
          style={[
            classes("w-100 h-6 bg-red"),
            { transform: [{ scaleX: (selected.length + 2) / 5 }] },
            stretching,
          ]}
        />
      </Animated.View>
    </View>
  );
}

/**
 * The keyframes name only a start, so on mounting the line grows from 0 to the scale in its own
 * style. Later changes of the label's length go through the transition.
 */
const stretching = {
  transitionProperty: "transform",
  transitionDuration: 300,
  animationName: { from: { transform: [{ scaleX: 0 }] } },
  animationDuration: 300,
} as const;
