import { View } from "react-native";

import { classes } from "@/core/styles";
import { Base } from "@/ui/Base";

interface MarkedTitleProps {
  size: number;
  /** Of the marker. */
  color: string;
  children: string;
}

/** A title with its lower half marked, as with a pen. */
export function MarkedTitle({ size, color, children }: MarkedTitleProps) {
  return (
    <View style={classes("align-center")}>
      <View
        style={[classes("position-absolute bottom-2 w-239 h-25"), { backgroundColor: color }]}
      />
      <Base size={size} isBold>
        {children}
      </Base>
    </View>
  );
}
