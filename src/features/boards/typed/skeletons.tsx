/*
 * Draws placeholders for lists that are still loading: one has a picture with lines beside it, the
 * other a wide block with lines below. Both repeat the same rows and mark themselves as busy for
 * screen readers.
 */
import { View } from "react-native";

import { classes, vw } from "@/core/styles";
import { SkeletonBlock } from "@/ui/loading/SkeletonBlock";

/**
 * Built once for both skeletons. The numbers 0 to 11 can serve as keys because the rows do not
 * move.
 */
const rows = Array.from({ length: 12 }, (_, index) => index);

/**
 * Three lines of 40 with two gaps of 20 make 160, the height of the picture block beside them.
 */
export function BoardListSkeleton() {
  return (
    <View aria-busy aria-label="불러오는 중" style={classes("gap-40 py-20")}>
      {rows.map((row) => (
        <View key={row} style={classes("flex-row gap-20")}>
          <SkeletonBlock width={vw(160)} height={vw(160)} />
          <View style={classes("gap-20")}>
            <SkeletonBlock width={vw(480)} height={vw(40)} />
            <SkeletonBlock width={vw(480)} height={vw(40)} />
            <SkeletonBlock width={vw(480)} height={vw(40)} />
          </View>
        </View>
      ))}
    </View>
  );
}

export function PublicityListSkeleton() {
  return (
    <View aria-busy aria-label="불러오는 중" style={classes("gap-40 py-20")}>
      <SkeletonBlock width={vw(660)} height={vw(120)} />
      {rows.map((row) => (
        <View key={row} style={classes("gap-20")}>
          <SkeletonBlock width={vw(660)} height={vw(320)} />
          <SkeletonBlock width={vw(660)} height={vw(40)} />
          <SkeletonBlock width={vw(660)} height={vw(40)} />
        </View>
      ))}
    </View>
  );
}
