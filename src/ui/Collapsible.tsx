import { useState, type ReactNode } from "react";
import { View } from "react-native";
import Animated from "react-native-reanimated";

import { classes } from "@/core/styles";

import { inert } from "./inert";

interface CollapsibleProps {
  collapsed: boolean;
  /** Of opening and closing, in ms. */
  duration?: number;
  children: ReactNode;
}

/** Folds its content away. The content is drawn from its first opening on, and keeps its state. */
export function Collapsible({ collapsed, duration = 300, children }: CollapsibleProps) {
  const [wasOpen, setWasOpen] = useState(!collapsed);
  if (!collapsed && !wasOpen) setWasOpen(true);
  // Unknown while content that starts open has not been measured: it then takes its natural height.
  const [height, setHeight] = useState(collapsed ? 0 : undefined);

  return (
    <Animated.View
      style={{
        overflow: "hidden",
        height: collapsed ? 0 : height,
        transitionProperty: "height",
        transitionDuration: duration,
      }}
    >
      <View
        {...inert(collapsed)}
        style={height !== undefined && classes("position-absolute top-0 left-0 right-0")}
        onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
      >
        {wasOpen && children}
      </View>
    </Animated.View>
  );
}
