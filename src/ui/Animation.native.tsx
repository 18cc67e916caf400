/*
 * Plays a vector animation with the native Lottie view.
 */
import LottieView from "lottie-react-native";

import { getAnimationKeypaths } from "@/core/utils/format";

import type { AnimationProps } from "./Animation";

export function Animation({
  source,
  color,
  loop,
  speed,
  onAnimationFinish,
  style,
}: AnimationProps) {
  // Each keypath gets a filter of the same colour; without a colour the animation keeps its own.
  const colorFilters = color
    ? getAnimationKeypaths(source).map((keypath) => ({ keypath, color }))
    : undefined;
  return (
    <LottieView autoPlay {...{ source, colorFilters, loop, speed, onAnimationFinish, style }} />
  );
}
