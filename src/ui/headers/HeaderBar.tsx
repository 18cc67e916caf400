/*
 * Supplies the bar and the one-line title that the headers build on.
 */
import type { ReactNode } from "react";
import { View, type StyleProp, type ViewStyle } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import { classes, vw } from "@/core/styles";

import { Base } from "../Base";

interface HeaderBarProps {
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** The row that all headers are: as high as the design says, below the phone's status bar. */
export function HeaderBar({ style, children }: HeaderBarProps) {
  const { top } = useSafeAreaInsets();
  // The inset counts in both height and padding: with top at 47, the bar is vw(100) + 47 high and
  // vw(100) remains for the row. `style` comes last, so a header can override the background and
  // padding.
  return (
    <View
      role="banner"
      style={[
        classes("flex-row align-center px-30 bg-white"),
        { height: vw(100) + top, paddingTop: top },
        style,
      ]}
    >
      {children}
    </View>
  );
}

export function HeaderTitle({ children }: { children?: string }) {
  // Covers an empty string as well as a missing title.
  if (!children) return null;
  return (
    <Base role="heading" size={34} isBold numberOfLines={1} wordBreak style={classes("ml-28")}>
      {children}
    </Base>
  );
}
