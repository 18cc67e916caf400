import { useRef, useState, type ReactNode } from "react";
import { Platform, TextInput, View, type StyleProp, type TextStyle } from "react-native";

import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";

import { SearchMark } from "../icons/drawings";
import { Touch } from "../Touch";
import { ClearButton } from "./ClearButton";
import { defaultFieldProps, fieldText, type FieldProps } from "./defaultFieldProps";

interface SearchProps extends Omit<FieldProps, "defaultValue" | "onSubmitEditing" | "style"> {
  placeholder?: string;
  placeholderTextColor?: string;
  /** In design units. */
  height?: number;
  clearButton?: boolean;
  /** Called before the field empties itself. */
  clear?: () => void;
  /** The return key and the magnifier, also while the field is empty. */
  onSubmitEditing?: () => void;
  style?: StyleProp<TextStyle>;
  children?: ReactNode;
}

/**
 * A browser's field would give up the focus by a timer, which on a busy page fires in the middle of
 * the next word: its letters or its return key are lost then.
 */
const blursItself: object = Platform.OS === "web" ? { blurOnSubmit: false } : {};

export function Search({
  placeholder = "",
  placeholderTextColor = palette.gray200,
  height = 96,
  clearButton = true,
  clear,
  onSubmitEditing,
  style,
  children,
  ...own
}: SearchProps) {
  const { fontSize, autoCompleteType, ...input } = { ...defaultFieldProps, ...own };
  const [isFocused, setIsFocused] = useState(false);
  const field = useRef<TextInput>(null);

  return (
    <View>
      <TextInput
        aria-label={placeholder || "검색"}
        {...input}
        ref={field}
        autoComplete={autoCompleteType}
        placeholder={placeholder}
        placeholderTextColor={placeholderTextColor}
        {...blursItself}
        onSubmitEditing={() => {
          field.current?.blur();
          onSubmitEditing?.();
        }}
        onFocus={() => setIsFocused(true)}
        onBlur={() => setIsFocused(false)}
        style={[
          fieldText(fontSize),
          classes("rounded-20 border-2 border-gray100 pl-28"),
          { height: vw(height), paddingRight: vw(clearButton ? 142 : 90) },
          style,
        ]}
      />
      {clearButton && (
        <View style={classes("position-absolute right-92 top-0 bottom-0 justify-center")}>
          <ClearButton
            isShown={isFocused}
            color="#eee"
            onPress={() => {
              clear?.();
              field.current?.clear();
              input.onChangeText?.("");
            }}
          />
        </View>
      )}
      <Touch
        aria-label="검색"
        hitSlop={vw(20)}
        style={classes("position-absolute right-30 top-0 bottom-0 justify-center")}
        onPress={() => onSubmitEditing?.()}
      >
        <SearchMark size={vw(37)} />
      </Touch>
      {children}
    </View>
  );
}
