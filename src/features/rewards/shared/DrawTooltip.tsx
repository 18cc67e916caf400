/*
 * Draws a bubble with one line of text and a triangle beneath it, placed absolutely by its props.
 * Both parts take the same colour, so they read as one shape.
 */
import { View } from "react-native";

import { palette, type PaletteColor } from "@/core/palette";
import { classes } from "@/core/styles";
import { Base } from "@/ui/Base";
import { Triangle } from "@/ui/icons/Triangle";

interface DrawTooltipProps {
  /** In design units, as a utility class writes them: "n20" is -20. */
  top: number | string;
  right: number | string;
  width?: number;
  bgColor: PaletteColor;
  text: string;
  textColor?: PaletteColor;
}

/** The speech bubble over a draw's button. */
export function DrawTooltip(props: DrawTooltipProps) {
  const { top, right, width = 320, bgColor, text, textColor = "white" } = props;
  // With pointer events off, touches reach the button below. A `top` of "n20" yields the class
  // "top-n20". The triangle starts at 78 in a bubble 80 high, overlapping it by 2.
  return (
    <View
      pointerEvents="none"
      style={classes(
        `absolute top-${top} right-${right} nw-${width} h-80 px-16 rounded-50 flex-center bg-${bgColor}`,
      )}
    >
      <Base size={30} isBold numberOfLines={1} color={palette[textColor]}>
        {text}
      </Base>
      <View style={classes("absolute top-78 left-46")}>
        <Triangle points="down" color={palette[bgColor]} />
      </View>
    </View>
  );
}
