/*
 * Shows the system alert and tells the alert watcher when it opens and closes.
 */
import { Alert } from "react-native";

import { alertOpened } from "./opened";
import type { AlertOptions } from "./types";

/** The phone's own alert, above everything. */
export function alert({ title, message, buttons = [], cancelable = false }: AlertOptions): void {
  const closed = alertOpened();
  const shown = (buttons.length ? buttons : [{ text: "확인" }]).map(({ onPress, ...button }) => ({
    ...button,
    onPress() {
      // Reported before the handler runs, so an alert opened by the handler is announced after
      // this one has closed.
      closed();
      onPress?.();
    },
  }));
  // A dismissal presses no button, so `onDismiss` has to report that closing.
  Alert.alert(title, message, shown, { cancelable, onDismiss: closed });
}
