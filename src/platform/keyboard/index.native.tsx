import { useImperativeHandle, useRef } from "react";
import type { ScrollView } from "react-native";
import {
  KeyboardAwareScrollView,
  KeyboardStickyView,
  type KeyboardAwareScrollViewRef,
} from "react-native-keyboard-controller";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import type { KeyboardFooterProps, KeyboardScrollViewProps } from "./types";

export { KeyboardProvider } from "react-native-keyboard-controller";

/** Scrolls the focused field above the keyboard and the footer that rides on it. */
export function KeyboardScrollView({
  clearance,
  footerHeight,
  ref,
  ...props
}: KeyboardScrollViewProps) {
  const scroller = useRef<KeyboardAwareScrollViewRef>(null);
  useImperativeHandle<ScrollView | null, ScrollView | null>(ref, () => scroller.current, []);
  return (
    <KeyboardAwareScrollView {...props} ref={scroller} bottomOffset={clearance + footerHeight} />
  );
}

/** Rides on the keyboard, which then covers the room that the footer leaves for the home bar. */
export function KeyboardFooter(props: KeyboardFooterProps) {
  const { bottom } = useSafeAreaInsets();
  return <KeyboardStickyView {...props} offset={{ opened: bottom }} />;
}
