import LottieView from "lottie-react-native";

import { getAnimationKeypaths } from "@/core/utils/format";

import type { AnimationProps } from "./Animation";

export function Animation({ source, color, fallback, ...player }: AnimationProps) {
  const colorFilters = color
    ? getAnimationKeypaths(source).map((keypath) => ({ keypath, color }))
    : undefined;
  return <LottieView autoPlay source={source} colorFilters={colorFilters} {...player} />;
}
