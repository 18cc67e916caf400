import { StyleSheet, View } from "react-native";

import { classes } from "@/core/styles";

import { SkeletonBlock } from "./SkeletonBlock";

/** Covers its parent with white and one placeholder of this size, in points. */
export function SkeletonBox({ width, height }: { width: number; height: number }) {
  return (
    <View style={[StyleSheet.absoluteFill, classes("bg-white flex-center")]}>
      <View style={classes("rounded-30 overflow-hidden")}>
        <SkeletonBlock width={width} height={height} />
      </View>
    </View>
  );
}
