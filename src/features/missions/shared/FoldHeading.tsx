/*
 * Draws the row without state of its own: the parent passes `isOpen` and flips it in `onPress`.
 * The same flag turns the chevron by half a circle and tells screen readers whether the section is
 * expanded.
 */
import { View } from "react-native";

import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { Base } from "@/ui/Base";
import { Chevron } from "@/ui/icons/drawings";
import { Touch } from "@/ui/Touch";

interface FoldHeadingProps {
  title: string;
  isOpen: boolean;
  onPress: () => void;
}

/** The row of a mission's box that opens and closes the section under it. */
export function FoldHeading({ title, isOpen, onPress }: FoldHeadingProps) {
  return (
    <Touch
      aria-expanded={isOpen}
      style={classes("flex-row align-center justify-between h-100")}
      onPress={onPress}
    >
      <Base size={30} isBold>
        {title}
      </Base>
      <View style={isOpen && { transform: [{ rotate: "180deg" }] }}>
        <Chevron color={palette.stone700} />
      </View>
    </Touch>
  );
}
