import type { ReactNode } from "react";
import { Text, type StyleProp, type TextProps, type TextStyle } from "react-native";

import { palette } from "@/core/palette";
import { getOsFont, vw } from "@/core/styles";

export interface BaseProps extends Pick<
  TextProps,
  | "numberOfLines"
  | "selectable"
  | "onLayout"
  | "onTextLayout"
  | "onPress"
  | "testID"
  | "role"
  | "aria-live"
  | "aria-hidden"
> {
  /** In design units. */
  size?: number;
  isBold?: boolean;
  color?: string;
  /** The text may shrink inside its row, so that it wraps instead of running out of it. */
  wordBreak?: boolean;
  style?: StyleProp<TextStyle>;
  children?: ReactNode;
}

/** The one text of the app: sized on the design canvas, whatever the phone's font setting. */
export function Base({
  size = 24,
  isBold = false,
  color = palette.black,
  wordBreak = false,
  style,
  ...text
}: BaseProps) {
  return (
    <Text
      {...text}
      allowFontScaling={false}
      textBreakStrategy="simple"
      lineBreakStrategyIOS="hangul-word"
      style={[
        {
          fontFamily: getOsFont(isBold),
          fontWeight: isBold ? "bold" : "normal",
          fontSize: vw(size),
          letterSpacing: -vw(size * 0.05),
          flexShrink: wordBreak ? 1 : 0,
          // Else a browser makes a text that fills its row as wide as its longest word.
          minWidth: 0,
          color,
        },
        style,
      ]}
    />
  );
}
