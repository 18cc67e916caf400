/*
 * Holds the place of the centre page while its record loads, with one large block on top where the
 * photos go and smaller ones below.
 */
import { View } from "react-native";

import { classes, vw } from "@/core/styles";
import { SkeletonBlock } from "@/ui/loading/SkeletonBlock";

/**
 * Sizes are design units that vw converts. The index can be the key because these blocks are never
 * reordered.
 */
const blocks = (count: number, width: number, height: number) =>
  Array.from({ length: count }, (_, index) => (
    <SkeletonBlock key={index} width={vw(width)} height={vw(height)} />
  ));

export function CenterSkeleton() {
  return (
    <View role="progressbar" aria-label="불러오는 중" style={classes("flex overflow-hidden")}>
      <View style={classes("align-center")}>{blocks(1, 800, 400)}</View>
      <View style={classes("p-30 gap-32")}>
        {blocks(1, 420, 48)}
        {blocks(4, 480, 36)}
        {blocks(2, 420, 60)}
        <View style={classes("flex-row justify-between")}>{blocks(4, 140, 140)}</View>
        {blocks(1, 660, 200)}
      </View>
    </View>
  );
}
