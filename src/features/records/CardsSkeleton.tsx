import { View } from "react-native";

import { classes, vw } from "@/core/styles";
import { SkeletonBlock } from "@/ui/loading/SkeletonBlock";

/** Keeps the place of a list of cards, each so many design units high. */
export function CardsSkeleton({ height }: { height: number }) {
  return (
    <View aria-busy aria-label="불러오는 중" style={classes("px-30 gap-24")}>
      {[1, 2, 3].map((card) => (
        <SkeletonBlock key={card} width={vw(660)} height={vw(height)} />
      ))}
    </View>
  );
}
