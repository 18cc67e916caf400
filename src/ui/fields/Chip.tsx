import { Pressable } from "react-native";

import { palette, type PaletteColor } from "@/core/palette";
import { classes } from "@/core/styles";

import { Base } from "../Base";

interface ChipProps {
  label: string;
  isChosen: boolean;
  /** Of the chip while it is chosen, and while it is not. */
  color?: PaletteColor;
  restColor?: PaletteColor;
  /** "switch" for a chip that stands alone and flips. */
  role?: "radio" | "switch";
  onPress: () => void;
}

/** One of a few choices that stand in a row. */
export function Chip({
  label,
  isChosen,
  color = "blue",
  restColor = "slate50",
  role = "radio",
  onPress,
}: ChipProps) {
  return (
    <Pressable
      role={role}
      aria-checked={isChosen}
      style={classes(`h-68 px-28 rounded-34 flex-center bg-${isChosen ? color : restColor}`)}
      onPress={onPress}
    >
      <Base size={26} isBold={isChosen} color={isChosen ? palette.white : palette.stone700}>
        {label}
      </Base>
    </Pressable>
  );
}
