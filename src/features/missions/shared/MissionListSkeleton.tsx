/*
 * Holds the place of the mission list with one square block, clipped to the rounded corners of its
 * frame.
 */
import { View } from "react-native";

import { classes, vw } from "@/core/styles";
import { SkeletonBlock } from "@/ui/loading/SkeletonBlock";

export function MissionListSkeleton() {
  return (
    <View style={classes("align-self-center w-660 rounded-40 overflow-hidden bg-white")}>
      <SkeletonBlock width={vw(660)} height={vw(660)} />
    </View>
  );
}
