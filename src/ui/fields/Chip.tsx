import { Pressable } from "react-native";

import { palette } from "@/core/palette";
import { classes } from "@/core/styles";

import { Base } from "../Base";

interface ChipProps {
  label: string;
  isChosen: boolean;
  onPress: () => void;
}

/** One of a few choices that stand in a row. */
export function Chip({ label, isChosen, onPress }: ChipProps) {
  return (
    <Pressable
      role="radio"
      aria-checked={isChosen}
      style={classes(`h-68 px-28 rounded-34 flex-center ${isChosen ? "bg-blue" : "bg-slate50"}`)}
      onPress={onPress}
    >
      <Base size={26} isBold={isChosen} color={isChosen ? palette.white : palette.stone700}>
        {label}
      </Base>
    </Pressable>
  );
}
