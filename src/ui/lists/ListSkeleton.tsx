import { View } from "react-native";

import { classes, vw } from "@/core/styles";

import { SkeletonBlock } from "../loading/SkeletonBlock";

/** Rows with a picture at the left, while the first page is on its way. */
export function ListSkeleton({ rows = 8 }: { rows?: number }) {
  return (
    // Centered, so that it keeps off the edges in lists with and without padding.
    <View
      aria-busy
      aria-label="불러오는 중"
      style={[classes("w-660 align-self-center gap-40 py-25"), { maxWidth: "100%" }]}
    >
      {Array.from({ length: rows }, (_, index) => (
        <View key={index} style={classes("flex-row gap-20")}>
          <SkeletonBlock width={vw(140)} height={vw(140)} />
          <View style={classes("gap-18 pt-8")}>
            <SkeletonBlock width={vw(index % 2 ? 400 : 460)} height={vw(34)} />
            <SkeletonBlock width={vw(index % 3 ? 300 : 220)} height={vw(26)} />
            <SkeletonBlock width={vw(160)} height={vw(26)} />
          </View>
        </View>
      ))}
    </View>
  );
}
