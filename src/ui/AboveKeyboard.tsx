import type { ReactNode } from "react";
import { KeyboardAvoidingView } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import { classes, vw } from "@/core/styles";

interface AboveKeyboardProps {
  /** Height of the header above it, in design units. */
  offset?: number;
  children: ReactNode;
}

/** The page under a header, which gives way to the phone's keyboard. */
export function AboveKeyboard({ offset = 100, children }: AboveKeyboardProps) {
  const { top } = useSafeAreaInsets();
  return (
    <KeyboardAvoidingView
      behavior="padding"
      keyboardVerticalOffset={vw(offset) + top}
      style={classes("flex")}
    >
      {children}
    </KeyboardAvoidingView>
  );
}
