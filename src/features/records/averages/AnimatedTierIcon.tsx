import Animated, { type CSSAnimationProperties } from "react-native-reanimated";

import type { TierLabel } from "../records";
import { TierIcon } from "./TierIcon";

/** The figure of a level, floating gently up and down. */
export function AnimatedTierIcon({ tier }: { tier?: TierLabel }) {
  return (
    <Animated.View style={floating}>
      <TierIcon tier={tier} />
    </Animated.View>
  );
}

const at = (translateY: number) => ({ transform: [{ translateY }] });

const floating: CSSAnimationProperties = {
  animationName: [
    { from: at(0), to: at(3) },
    { from: at(3), to: at(-3) },
  ],
  animationDuration: "1800ms",
  animationDelay: [0, "1800ms"],
  animationTimingFunction: "linear",
  animationIterationCount: [1, "infinite"],
  animationDirection: ["normal", "alternate"],
};
