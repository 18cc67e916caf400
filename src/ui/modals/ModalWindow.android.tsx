import { KeyboardAvoidingView, Modal } from "react-native";
import { GestureHandlerRootView } from "react-native-gesture-handler";

import { classes } from "@/core/styles";

import type { ModalWindowProps } from "./types";

/** The layer above the app that a dialog is drawn in: a window of its own, which needs its own root for gestures. */
export function ModalWindow({
  isActive,
  onBack,
  avoidKeyboard,
  label,
  children,
}: ModalWindowProps) {
  return (
    <Modal
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      onRequestClose={() => isActive && onBack()}
    >
      <GestureHandlerRootView
        style={classes("flex")}
        aria-label={label}
        pointerEvents={isActive ? "auto" : "none"}
      >
        <KeyboardAvoidingView behavior="padding" enabled={avoidKeyboard} style={classes("flex")}>
          {children}
        </KeyboardAvoidingView>
      </GestureHandlerRootView>
    </Modal>
  );
}
