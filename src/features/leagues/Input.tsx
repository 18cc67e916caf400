/*
 * Wraps React Native's text field in one rounded look that callers can adjust.
 */
import { TextInput, type TextInputProps } from "react-native";

import { palette } from "@/core/palette";
import { classes, getOsFont, vw } from "@/core/styles";

interface InputProps extends TextInputProps {
  bold?: boolean;
  /** In design units. */
  size?: number;
  className?: string;
}

/** The text field of the competition screens. */
export function Input({ bold = false, size = 24, className = "", style, ...input }: InputProps) {
  // The order decides who wins: `input` is spread after the defaults, so a caller can replace the
  // placeholder or its colour, and the caller's `style` comes last, over the classes and the font.
  return (
    <TextInput
      allowFontScaling={false}
      placeholder="이름을 검색하세요."
      placeholderTextColor={palette.gray}
      {...input}
      style={[
        classes(`text-black bg-white h-70 px-30 rounded-100 border-1 ${className}`),
        { fontSize: vw(size), fontFamily: getOsFont(bold), fontWeight: bold ? "bold" : "normal" },
        style,
      ]}
    />
  );
}
