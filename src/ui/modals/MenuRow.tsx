/*
 * Draws a white, pressable row with centred text; it holds no state, so showing a selection or
 * closing the menu is the owner's job.
 */
import { Pressable } from "react-native";

import { classes } from "@/core/styles";

import { Base } from "../Base";

/** One choice of a menu. */
export function MenuRow({
  text,
  color,
  onPress,
}: {
  text: string;
  color?: string;
  onPress: () => void;
}) {
  return (
    <Pressable role="button" style={classes("py-39 bg-white")} onPress={onPress}>
      <Base size={34} color={color} style={classes("text-center")}>
        {text}
      </Base>
    </Pressable>
  );
}
