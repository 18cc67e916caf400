/*
 * Draws a pill-shaped button whose background runs from one palette color to another.
 */
import { LinearGradient } from "expo-linear-gradient";

import { palette, type PaletteColor } from "@/core/palette";
import { classes } from "@/core/styles";
import { Base } from "@/ui/Base";
import { ScaleButton } from "@/ui/ScaleButton";

interface FloatingPillProps {
  text: string;
  /** The colors of its left and right ends. */
  from?: PaletteColor;
  to?: PaletteColor;
  onPress: () => void;
}

/**
 * The gradient goes from [0, 0] to [1, 0], that is, straight from left to right; equal colors give
 * a plain pill. `onPress` is called without the press event, so a handler with optional parameters
 * doesn't receive it by accident.
 */
export function FloatingPill({ text, from = "blue", to = "red", onPress }: FloatingPillProps) {
  return (
    <ScaleButton style={classes("rounded-45 shadow2")} onPress={() => onPress()}>
      <LinearGradient
        colors={[palette[from], palette[to]]}
        start={[0, 0]}
        end={[1, 0]}
        style={classes("w-220 h-90 rounded-45 flex-center")}
      >
        <Base size={30} isBold color={palette.white}>
          {text}
        </Base>
      </LinearGradient>
    </ScaleButton>
  );
}
