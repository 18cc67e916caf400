/*
 * Renders a multiline input that is at least `minHeight` high and stops growing at `maxHeight`;
 * without `maxHeight` it sets no upper limit. The height is left to the platform's layout, so none
 * is kept in state. The Pressable around the input covers the padding, so a press beside the text
 * still focuses it. That wrapper is kept out of the accessibility tree and the tab order, so that
 * only the input itself is reached there.
 */
import { useImperativeHandle, useRef } from "react";
import {
  Platform,
  Pressable,
  TextInput,
  type StyleProp,
  type TextInputProps,
  type TextStyle,
} from "react-native";

import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";

import { defaultFieldProps, fieldText, type FieldProps, type FieldRef } from "./defaultFieldProps";

interface AutosizeProps extends Omit<FieldProps, "defaultValue"> {
  ref?: FieldRef;
  /** In points, as `maxHeight`. */
  minHeight?: number;
  maxHeight?: number;
  placeholder?: string;
  placeholderTextColor?: string;
  bold?: boolean;
  textfieldStyle?: StyleProp<TextStyle>;
  onFocus?: TextInputProps["onFocus"];
}

/** A phone's input grows with its text by itself; a browser's does when it is asked to. */
const growing: object = Platform.OS === "web" ? { fieldSizing: "content" } : {};

/**
 * `none` is a value that only Android knows, so the other platforms get `default`. A
 * `returnKeyType` from the caller replaces either.
 */
const NEW_LINE_KEY = Platform.OS === "android" ? "none" : "default";

/** A field for comments and messages: as high as its text, between two limits, then it scrolls. */
export function Autosize({
  ref,
  minHeight = vw(100),
  maxHeight,
  placeholder = "",
  placeholderTextColor = palette.gray200,
  bold = false,
  textfieldStyle,
  returnKeyType = NEW_LINE_KEY,
  style,
  ...own
}: AutosizeProps) {
  // `own` comes last, so a caller's prop beats the shared default, even when it is passed as an
  // explicit `undefined`. The two names taken out are not TextInput props: they feed `fieldText`
  // and `autoComplete` below.
  const { fontSize, autoCompleteType, ...input } = { ...defaultFieldProps, ...own };
  const field = useRef<TextInput>(null);

  useImperativeHandle(ref, () => ({
    focus: () => field.current?.focus(),
    blur: () => field.current?.blur(),
  }));

  return (
    <Pressable
      accessible={false}
      tabIndex={-1}
      style={[classes("px-27 py-28 overflow-visible"), style]}
      onPress={() => field.current?.focus()}
    >
      <TextInput
        aria-label={placeholder || undefined}
        {...input}
        ref={field}
        multiline
        numberOfLines={Platform.OS === "web" ? 1 : undefined}
        autoComplete={autoCompleteType}
        returnKeyType={returnKeyType}
        placeholder={placeholder}
        placeholderTextColor={placeholderTextColor}
        style={[
          fieldText(fontSize, bold),
          growing,
          classes("lh-38"),
          { textAlignVertical: "top", minHeight, maxHeight },
          textfieldStyle,
        ]}
      />
    </Pressable>
  );
}
