import Animated from "react-native-reanimated";

import { vw } from "@/core/styles";

interface SkeletonBlockProps {
  /** In points. */
  width?: number;
  height?: number;
}

/** Keeps the place of a card or a picture while its data loads. */
export function SkeletonBlock({ width = vw(720), height = vw(380) }: SkeletonBlockProps) {
  return (
    <Animated.View
      style={{
        width,
        height,
        borderRadius: vw(10),
        backgroundColor: "#f2f2f2",
        animationName: { from: { opacity: 1 }, to: { opacity: 0.5 } },
        animationDuration: "800ms",
        animationTimingFunction: "ease-in-out",
        animationIterationCount: "infinite",
        animationDirection: "alternate",
      }}
    />
  );
}
