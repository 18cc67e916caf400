import type { ReactNode, Ref } from "react";
import type { ScrollView, ScrollViewProps, ViewProps } from "react-native";

export interface KeyboardProviderProps {
  children: ReactNode;
}

export interface KeyboardScrollViewProps extends ScrollViewProps {
  /** What stays visible under the focused field, in points. */
  clearance: number;
  /** Height of a `KeyboardFooter` under the scroll view, in points. */
  footerHeight: number;
  ref?: Ref<ScrollView>;
}

export type KeyboardFooterProps = Pick<ViewProps, "onLayout" | "children">;
