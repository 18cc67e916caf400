import { View } from "react-native";

import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { Base } from "@/ui/Base";

interface FactRowProps {
  value: string;
  label: string;
  /** The value only asks for one. */
  isPlaceholder?: boolean;
}

/** A line of the profile editor's cards: the value, and at the right what it is. */
export function FactRow({ value, label, isPlaceholder }: FactRowProps) {
  return (
    <View style={classes("h-88 flex-row align-center justify-space-between gap-20")}>
      <Base
        size={30}
        color={isPlaceholder ? palette.gray200 : palette.black}
        wordBreak
        numberOfLines={1}
      >
        {value}
      </Base>
      <Base size={26} color={palette.gray200}>
        {label}
      </Base>
    </View>
  );
}
