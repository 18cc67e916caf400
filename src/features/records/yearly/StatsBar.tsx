/*
 * Draws a bar whose width follows an animated share of its parent's width, and clips its children
 * to that width.
 */
import type { ReactNode } from "react";
import Animated, { useAnimatedStyle } from "react-native-reanimated";

import { clamp } from "@/core/utils/numbers";

import { useRise } from "./reveal";

interface StatsBarProps {
  statNum: number;
  maxNum: number;
  bgColor: string;
  /** In points, as the corners. */
  height: number;
  rounded?: number;
  children?: ReactNode;
}

/** Grows to its share of the width around it. */
export function StatsBar({
  statNum,
  maxNum,
  bgColor,
  height,
  rounded = 0,
  children,
}: StatsBarProps) {
  // Clamped so that a value over the maximum cannot outgrow the parent: 320 of 300 still gives 1.
  // `maxNum` has to be above zero.
  const share = useRise(clamp(statNum / maxNum, 0, 1), 500);
  // A percentage needs no measuring: 150 of 300 ends at 50% of the parent, whatever its size.
  const grown = useAnimatedStyle(() => ({ width: `${share.get() * 100}%` }));
  return (
    <Animated.View
      style={[
        { height, borderRadius: rounded, backgroundColor: bgColor, overflow: "hidden" },
        grown,
      ]}
    >
      {children}
    </Animated.View>
  );
}
