import type { ReactNode } from "react";
import { View, type StyleProp, type ViewStyle } from "react-native";

import { classes } from "@/core/styles";

import { useBottomInset } from "./useBottomInset";

interface SheetBoxProps {
  /** Of the top corners, in design units. */
  radius?: number;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** The white box of every sheet: it ends at the screen's edge, and its content above the home bar. */
export function SheetBox({ radius = 50, style, children }: SheetBoxProps) {
  const inset = useBottomInset();

  return (
    <View
      style={[
        classes(`bg-white overflow-hidden rounded-top-left-${radius} rounded-top-right-${radius}`),
        { paddingBottom: inset },
        style,
      ]}
    >
      {children}
    </View>
  );
}
