import { Alert } from "react-native";

import type { AlertOptions } from "./types";

/** The phone's own alert, above everything. */
export function alert({ title, message, buttons = [], cancelable = false }: AlertOptions): void {
  Alert.alert(title, message, buttons.length ? buttons : [{ text: "확인" }], { cancelable });
}
