import { useImperativeHandle, useRef, useState, type ReactNode } from "react";
import { TextInput, View, type TextInputProps } from "react-native";
import Animated from "react-native-reanimated";

import { palette } from "@/core/palette";
import { classes, getOsFont, vw } from "@/core/styles";

import { ClearButton } from "./ClearButton";
import { defaultFieldProps, fieldText, type FieldProps, type FieldRef } from "./defaultFieldProps";

export interface MaterialProps extends FieldProps {
  ref?: FieldRef;
  label?: string;
  invalid?: boolean;
  /** The field holds a text. Known by itself when it gets a `value` or is typed into. */
  filled?: boolean;
  /** In design units, as `height`. */
  labelSize?: number;
  height?: number;
  clearButton?: boolean;
  /** Called before the field empties itself. */
  clear?: () => void;
  clearButtonColor?: string;
  /** The small label stays above a text that is there. */
  alwaysShowLabel?: boolean;
  /** Of the text. */
  color?: string;
  /** Of the line at rest; on a tinted panel the usual one would not show. */
  lineColor?: string;
  /** With it, the focus calls it and the field keeps its looks. */
  onFocus?: TextInputProps["onFocus"];
  onBlur?: TextInputProps["onBlur"];
  /** Stands at the right end when there is no clear button. */
  children?: ReactNode;
}

/** An underlined field whose label lies in it while it is empty and rises above it while it has the focus. */
export function Material({
  ref,
  label,
  invalid = false,
  filled = false,
  labelSize = 28,
  height = 78,
  clearButton = true,
  clear,
  clearButtonColor,
  alwaysShowLabel = false,
  color = palette.black,
  lineColor = palette.gray100,
  onFocus,
  onBlur,
  children,
  style,
  ...own
}: MaterialProps) {
  const { fontSize, autoCompleteType, ...input } = { ...defaultFieldProps, ...own };
  const [isFocused, setIsFocused] = useState(false);
  const [typed, setTyped] = useState(input.defaultValue ?? "");
  const field = useRef<TextInput>(null);

  useImperativeHandle(ref, () => ({
    focus: () => field.current?.focus(),
    blur: () => field.current?.blur(),
  }));

  const change = (text: string) => {
    setTyped(text);
    input.onChangeText?.(text);
  };

  const isFilled = filled || (input.value ?? typed) !== "";
  const isRaised = isFocused || (alwaysShowLabel && (isFilled || !input.editable));
  const isLabelShown = isRaised || !isFilled;
  const underline = invalid ? palette.red : isFocused ? palette.blue : lineColor;

  return (
    <View style={style}>
      <Animated.View
        style={[
          classes("flex-row align-center"),
          {
            height: vw(height),
            marginTop: isRaised ? vw(labelSize) : 0,
            borderBottomWidth: vw(2),
            borderBottomColor: underline,
            transitionProperty: ["marginTop", "borderBottomColor"],
            transitionDuration: 200,
          },
        ]}
      >
        {label !== undefined && (
          <View
            aria-hidden
            style={[
              classes("position-absolute top-0 bottom-0 left-0 justify-center"),
              { pointerEvents: "none" },
            ]}
          >
            <Animated.Text
              allowFontScaling={false}
              numberOfLines={1}
              style={{
                fontFamily: getOsFont(),
                fontSize: vw(labelSize),
                letterSpacing: -vw(labelSize * 0.05),
                color: isRaised ? palette.blue : palette.gray200,
                opacity: isLabelShown ? 1 : 0,
                transformOrigin: "left",
                transform: [
                  { translateY: isRaised ? -vw((height - labelSize) / 2 + labelSize) : 0 },
                  { scale: isRaised ? 6 / 7 : 1 },
                ],
                transitionProperty: ["transform", "color", "opacity"],
                transitionDuration: 300,
                transitionTimingFunction: "ease",
              }}
            >
              {label}
            </Animated.Text>
          </View>
        )}
        <TextInput
          aria-label={label}
          {...input}
          ref={field}
          autoComplete={autoCompleteType}
          onChangeText={change}
          onFocus={(event) => {
            if (onFocus) onFocus(event);
            else setIsFocused(true);
          }}
          onBlur={(event) => {
            onBlur?.(event);
            setIsFocused(false);
          }}
          style={[fieldText(fontSize, true), classes("flex h-full nw-0"), { color }]}
        />
        {clearButton ? (
          <ClearButton
            isShown={isFocused}
            color={clearButtonColor || "#eee"}
            onPress={() => {
              clear?.();
              field.current?.clear();
              change("");
            }}
          />
        ) : (
          children
        )}
      </Animated.View>
    </View>
  );
}
