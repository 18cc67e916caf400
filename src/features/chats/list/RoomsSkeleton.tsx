/*
 * Shows eight placeholder rows while the rooms load. Height, padding, gap and picture size repeat
 * those of RoomCard and must change with them, or the list jumps when the real rows arrive.
 */
import { View } from "react-native";

import { classes, vw } from "@/core/styles";
import { SkeletonBlock } from "@/ui/loading/SkeletonBlock";

/**
 * The widths follow the index, so neighbouring rows differ: names run 280, 220, 280 and messages
 * 340, 420, 420.
 */
export function RoomsSkeleton() {
  return (
    <View aria-busy aria-label="불러오는 중">
      {Array.from({ length: 8 }, (_, index) => (
        <View key={index} style={classes("h-147 px-30 flex-row align-center gap-24")}>
          <View style={classes("rounded-55 overflow-hidden")}>
            <SkeletonBlock width={vw(110)} height={vw(110)} />
          </View>
          <View style={classes("gap-16")}>
            <SkeletonBlock width={vw(index % 2 ? 220 : 280)} height={vw(32)} />
            <SkeletonBlock width={vw(index % 3 ? 420 : 340)} height={vw(26)} />
          </View>
        </View>
      ))}
    </View>
  );
}
