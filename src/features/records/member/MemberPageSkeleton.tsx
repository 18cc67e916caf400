/*
 * Draws grey blocks in the places where a member's picture, name, average card and first rows are
 * going to appear. It needs no data, so it can stand in even before it is known whose page is
 * opening.
 */
import { View } from "react-native";

import { classes, vw } from "@/core/styles";
import { SkeletonBlock } from "@/ui/loading/SkeletonBlock";

/** The shape of a member's page while it loads. */
export function MemberPageSkeleton() {
  // The first row has the height and side padding of the loaded profile row, 124 and 30, so the
  // picture and name turn up where their blocks were. Change both together.
  return (
    <View aria-busy aria-label="불러오는 중" style={classes("flex px-30 bg-white overflow-hidden")}>
      <View style={classes("flex-row align-center gap-20 h-124")}>
        <View style={classes("rounded-32 overflow-hidden")}>
          <SkeletonBlock width={vw(64)} height={vw(64)} />
        </View>
        <SkeletonBlock width={vw(120)} height={vw(40)} />
      </View>
      <SkeletonBlock width={vw(660)} height={vw(428)} />
      <View style={classes("align-flex-end my-30")}>
        <SkeletonBlock width={vw(360)} height={vw(40)} />
      </View>
      <SkeletonBlock width={vw(240)} height={vw(48)} />
      {[1, 2, 3, 4, 5].map((row) => (
        <View key={row} style={classes("flex-row align-center gap-24 mt-30")}>
          <SkeletonBlock width={vw(140)} height={vw(140)} />
          <View style={classes("gap-20")}>
            <SkeletonBlock width={vw(420)} height={vw(36)} />
            <SkeletonBlock width={vw(420)} height={vw(36)} />
          </View>
        </View>
      ))}
    </View>
  );
}
