/*
 * Draws twelve placeholder rows, each a square beside three bars, to hold the place of the game
 * cards while a club's games load.
 */
import { View } from "react-native";

import { classes, vw } from "@/core/styles";
import { SkeletonBlock } from "@/ui/loading/SkeletonBlock";

export function ClubGamesSkeleton() {
  // Indexes can serve as keys because the rows are fixed and never change order.
  return (
    <View style={classes("gap-20 p-10 rounded-20 bg-white")}>
      {Array.from({ length: 12 }, (_, row) => (
        <View key={row} style={classes("flex-row align-center gap-20")}>
          <SkeletonBlock width={vw(140)} height={vw(140)} />
          <View style={classes("gap-12")}>
            {[0, 1, 2].map((line) => (
              <SkeletonBlock key={line} width={vw(480)} height={vw(32)} />
            ))}
          </View>
        </View>
      ))}
    </View>
  );
}
