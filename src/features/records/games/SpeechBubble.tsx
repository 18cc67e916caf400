/*
 * Draws a rounded box with a small triangle below it in the same colour, so that the two read as
 * one speech bubble.
 */
import type { ReactNode } from "react";
import { View, type StyleProp, type ViewStyle } from "react-native";

import { classes, vw } from "@/core/styles";
import { Drawing } from "@/ui/icons/Drawing";

interface SpeechBubbleProps {
  color: string;
  /** At which end the tail points down. */
  tail: "left" | "right";
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/**
 * The triangle has its tip at (10, 12) of a 20 by 12 grid, hence it points down. On the right an
 * automatic left margin pushes it to the far end. The caller's style applies to the wrapper, which
 * holds both parts.
 */
export function SpeechBubble({ color, tail, style, children }: SpeechBubbleProps) {
  return (
    <View style={style}>
      <View style={[classes("flex-row align-center rounded-16"), { backgroundColor: color }]}>
        {children}
      </View>
      <Drawing
        shapes={[{ area: "M0 0H20L10 12Z" }]}
        grid={[20, 12]}
        width={vw(20)}
        height={vw(12)}
        color={color}
        style={classes(tail === "left" ? "ml-24 mt-n1" : "ml-auto mr-16 mt-n1")}
      />
    </View>
  );
}
