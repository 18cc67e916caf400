import { KeyboardAvoidingView, StyleSheet, View } from "react-native";
import { GestureHandlerRootView } from "react-native-gesture-handler";
import { FullWindowOverlay } from "react-native-screens";

import { classes } from "@/core/styles";

import type { ModalWindowProps } from "./types";

/**
 * The layer above the app that a dialog is drawn in. The system's own modal presents only one at a time
 * and drops a second one silently; an overlay takes as many as are opened.
 */
export function ModalWindow({
  isActive,
  onBack,
  avoidKeyboard,
  label,
  children,
}: ModalWindowProps) {
  return (
    <FullWindowOverlay>
      <GestureHandlerRootView style={StyleSheet.absoluteFill}>
        <View
          style={classes("flex")}
          aria-modal
          aria-label={label}
          onAccessibilityEscape={onBack}
          pointerEvents={isActive ? "auto" : "none"}
        >
          <KeyboardAvoidingView behavior="padding" enabled={avoidKeyboard} style={classes("flex")}>
            {children}
          </KeyboardAvoidingView>
        </View>
      </GestureHandlerRootView>
    </FullWindowOverlay>
  );
}
