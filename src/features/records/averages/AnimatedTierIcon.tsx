import Animated, { type CSSAnimationProperties } from "react-native-reanimated";

import type { TierLabel } from "../types";
import { TierIcon } from "./TierIcon";

/** The figure of a level, floating gently up and down. */
export function AnimatedTierIcon({ tier }: { tier?: TierLabel }) {
  return (
    <Animated.View style={floating}>
      <TierIcon tier={tier} />
    </Animated.View>
  );
}

/** One animation for all of it, as a browser moves only a single one without the app's own thread. */
const floating: CSSAnimationProperties = {
  animationName: {
    from: { transform: [{ translateY: -3 }] },
    to: { transform: [{ translateY: 3 }] },
  },
  animationDuration: "1800ms",
  // Begins halfway, where the figure rests.
  animationDelay: "-900ms",
  animationTimingFunction: "linear",
  animationIterationCount: "infinite",
  animationDirection: "alternate",
};
