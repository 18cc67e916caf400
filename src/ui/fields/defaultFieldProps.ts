import type { Ref } from "react";
import type { StyleProp, TextInputProps, TextStyle, ViewStyle } from "react-native";

import { palette } from "@/core/palette";
import { getOsFont, vw } from "@/core/styles";

/** What every field takes and hands to the phone's own text input. */
export interface FieldProps extends Pick<
  TextInputProps,
  | "value"
  | "defaultValue"
  | "onChangeText"
  | "allowFontScaling"
  | "autoCapitalize"
  | "autoCorrect"
  | "autoFocus"
  | "editable"
  | "keyboardType"
  | "maxLength"
  | "returnKeyType"
  | "secureTextEntry"
  | "onSubmitEditing"
  | "submitBehavior"
  | "testID"
  | "aria-label"
> {
  autoCompleteType?: TextInputProps["autoComplete"];
  /** In design units. */
  fontSize?: number;
  style?: StyleProp<ViewStyle>;
}

export interface FieldHandle {
  focus(): void;
  blur(): void;
}

export type FieldRef = Ref<FieldHandle>;

export const defaultFieldProps = {
  allowFontScaling: false,
  autoCapitalize: "none",
  autoCompleteType: "off",
  autoCorrect: true,
  autoFocus: false,
  editable: true,
  keyboardType: "default",
  returnKeyType: "done",
  secureTextEntry: false,
  fontSize: 28,
} as const satisfies FieldProps;

/** The field's own line or border shows the focus, so a browser must not draw a second one. */
export function fieldText(fontSize: number, isBold = false): TextStyle {
  return {
    fontFamily: getOsFont(isBold),
    fontWeight: isBold ? "bold" : "normal",
    fontSize: vw(fontSize),
    letterSpacing: -vw(fontSize * 0.05),
    color: palette.black,
    paddingVertical: 0,
    outlineStyle: "solid",
    outlineWidth: 0,
  };
}
