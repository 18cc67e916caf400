/*
 * Draws a question mark in a border, both in one colour and both scaled by one size.
 */
import { View } from "react-native";

import { classes, vw } from "@/core/styles";
import { Base } from "@/ui/Base";

interface QuestionMarkProps {
  /** In design units. */
  size: number;
  color: string;
}

/** Stands where something can be explained. */
export function QuestionMark({ size, color }: QuestionMarkProps) {
  // The sign takes 0.64 of the box: size 50 gives text of size 32.
  return (
    <View
      style={[
        classes("flex-center border-2 rounded-20"),
        { width: vw(size), height: vw(size), borderColor: color },
      ]}
    >
      <Base size={size * 0.64} isBold color={color} style={classes("ls-0")}>
        ?
      </Base>
    </View>
  );
}
