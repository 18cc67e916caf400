import { View } from "react-native";

import type { PaletteColor } from "@/core/palette";
import { classes } from "@/core/styles";

import { Base } from "./Base";

interface HighlightProps {
  size: number;
  color?: PaletteColor;
  children: string;
}

/** One bold line over a coloured bar. Its parent must not stretch it. */
export function Highlight({ size, color = "pink50", children }: HighlightProps) {
  return (
    <View>
      <View style={classes(`absolute left-0 right-0 bottom-0 h-${size / 2} bg-${color}`)} />
      <Base size={size} isBold>
        {children}
      </Base>
    </View>
  );
}
