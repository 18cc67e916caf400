/*
 * Renders a text input in a box with a line under it. The only state here is whether the input has
 * the focus, which picks the line's colour; Reanimated fades between the two colours. The text is
 * not kept here: its props go through to the input with the shared defaults under them. Unlike a
 * growing field, the box takes its height from `height`; `style` goes to the box and
 * `textfieldStyle` to the input.
 */
import { useImperativeHandle, useRef, useState } from "react";
import { TextInput, type StyleProp, type TextInputProps, type TextStyle } from "react-native";
import Animated from "react-native-reanimated";

import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";

import { defaultFieldProps, fieldText, type FieldProps, type FieldRef } from "./defaultFieldProps";

export interface DefaultFieldProps extends FieldProps {
  ref?: FieldRef;
  placeholder?: string;
  placeholderTextColor?: string;
  /** In design units. */
  height?: number;
  multiline?: boolean;
  focusBorderColor?: string;
  blurBordercolor?: string;
  bold?: boolean;
  /** One centred line, for scores and numbers. */
  textAlignCenter?: boolean;
  textfieldStyle?: StyleProp<TextStyle>;
  showSoftInputOnFocus?: boolean;
  onFocus?: TextInputProps["onFocus"];
  onBlur?: TextInputProps["onBlur"];
}

/** An underlined field with a placeholder, whose line takes a colour while it has the focus. */
export function DefaultField({
  ref,
  placeholder = "",
  placeholderTextColor = palette.gray200,
  height = 100,
  multiline = false,
  focusBorderColor = palette.blue,
  blurBordercolor = palette.gray100,
  bold = false,
  textAlignCenter = false,
  textfieldStyle,
  onFocus,
  onBlur,
  style,
  ...own
}: DefaultFieldProps) {
  // The caller's props lie over the defaults. `fontSize` and `autoCompleteType` are taken out
  // because the input gets them in another form, as a text style and as `autoComplete`.
  const { fontSize, autoCompleteType, ...input } = { ...defaultFieldProps, ...own };
  const [isFocused, setIsFocused] = useState(false);
  const field = useRef<TextInput>(null);
  // Centring wins over `multiline`: with both set, the field stays a single line that does not
  // scroll and sits in the vertical middle.
  const isTall = multiline && !textAlignCenter;

  // Callers get these two methods, not the input itself. The input is looked up at each call, so a
  // call while none is mounted does nothing.
  useImperativeHandle(ref, () => ({
    focus: () => field.current?.focus(),
    blur: () => field.current?.blur(),
  }));

  return (
    <Animated.View
      style={[
        classes("px-29 justify-center"),
        {
          height: vw(height),
          borderBottomWidth: vw(2),
          borderBottomColor: isFocused ? focusBorderColor : blurBordercolor,
          transitionProperty: "borderBottomColor",
          transitionDuration: 200,
        },
        style,
      ]}
    >
      <TextInput
        aria-label={placeholder || undefined}
        {...input}
        ref={field}
        autoComplete={autoCompleteType}
        placeholder={placeholder}
        placeholderTextColor={placeholderTextColor}
        multiline={isTall}
        scrollEnabled={isTall}
        onFocus={(event) => {
          // The caller's handler runs in addition to this, so passing `onFocus` does not switch
          // off the line's colour.
          setIsFocused(true);
          onFocus?.(event);
        }}
        onBlur={(event) => {
          setIsFocused(false);
          onBlur?.(event);
        }}
        style={[
          fieldText(fontSize, bold),
          classes("flex w-full"),
          {
            textAlign: textAlignCenter ? "center" : "left",
            textAlignVertical: isTall ? "top" : "center",
          },
          textfieldStyle,
        ]}
      />
    </Animated.View>
  );
}
