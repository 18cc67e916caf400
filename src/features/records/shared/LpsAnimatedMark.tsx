import { Image } from "react-native";
import Animated from "react-native-reanimated";

import { vw } from "@/core/styles";

const primary: number = require("@/assets/icons/lps-primary.png");
const chosen: number = require("@/assets/icons/lps-active.png");
const resting: number = require("@/assets/icons/lps-inactive.png");

interface LpsAnimatedMarkProps {
  /** With it, the mark says whether something is chosen. */
  active?: boolean;
  /** In design units. */
  size?: number;
}

/** The mark of the lane machines: a ball that turns and turns. */
export function LpsAnimatedMark({ active, size = 34 }: LpsAnimatedMarkProps) {
  const picture = active === undefined ? primary : active ? chosen : resting;
  const box = { width: vw(size), height: vw(size) };
  return (
    <Animated.View style={[box, turning]}>
      <Image source={picture} style={box} />
    </Animated.View>
  );
}

const turning = {
  animationName: {
    from: { transform: [{ rotate: "0deg" }] },
    to: { transform: [{ rotate: "360deg" }] },
  },
  animationDuration: "3600ms",
  animationTimingFunction: "linear",
  animationIterationCount: "infinite",
} as const;
