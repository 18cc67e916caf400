/*
 * Draws a round button and leaves the scrolling to the callback. The label is there for screen
 * readers, as the arrow has no text.
 */
import { TouchableOpacity } from "react-native";

import { classes } from "@/core/styles";

import { ToTopArrow } from "../icons/drawings";

interface ToTopListOffsetButtonProps {
  toTopFlatListOffset: () => void;
  /**
   * Swaps the grey border for a shadow; never both.
   */
  useShadow?: boolean;
}

export function ToTopListOffsetButton({
  toTopFlatListOffset,
  useShadow = false,
}: ToTopListOffsetButtonProps) {
  return (
    <TouchableOpacity
      role="button"
      aria-label="맨 위로"
      onPress={toTopFlatListOffset}
      style={classes(
        `w-90 h-90 rounded-45 flex-center bg-white ${useShadow ? "shadow2" : "border-2 border-gray100"}`,
      )}
    >
      <ToTopArrow />
    </TouchableOpacity>
  );
}
