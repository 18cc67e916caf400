import { useLayoutEffect, useState } from "react";
import { Keyboard, KeyboardAvoidingView, StyleSheet, View } from "react-native";
import { GestureHandlerRootView } from "react-native-gesture-handler";
import { FullWindowOverlay } from "react-native-screens";

import { classes } from "@/core/styles";
import { onSystemSheet } from "@/platform/systemSheet";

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
  // An overlay leaves the focus where it was, and the keyboard would cover the dialog.
  useLayoutEffect(() => Keyboard.dismiss(), []);

  // An overlay also lies above the system's share sheet and photo picker.
  const [isHidden, setIsHidden] = useState(false);
  useLayoutEffect(() => onSystemSheet(setIsHidden), []);

  return (
    <FullWindowOverlay unstable_accessibilityContainerViewIsModal={!isHidden}>
      <GestureHandlerRootView
        style={[StyleSheet.absoluteFill, isHidden && { opacity: 0 }]}
        pointerEvents={isHidden ? "none" : "auto"}
      >
        <View
          style={classes("flex")}
          aria-modal={!isHidden}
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
