/*
 * Draws a small "current / total" badge over a carousel, turning the zero-based page into a count
 * from 1.
 */
import { View } from "react-native";

import { classes } from "@/core/styles";
import { Base } from "@/ui/Base";

/** The page counter in a carousel's corner; `active` counts from 0. */
export function ActiveLabel({ active, total }: { active: number; total: number }) {
  // Touches pass through the badge to the banner beneath. Page 0 of 5 reads "1 / 5".
  return (
    <View
      style={[
        classes("absolute right-20 bottom-20 h-40 px-18 rounded-20 flex-center"),
        { backgroundColor: "rgba(0, 0, 0, 0.5)", pointerEvents: "none" },
      ]}
    >
      <Base size={22} isBold color="white">{`${active + 1} / ${total}`}</Base>
    </View>
  );
}
