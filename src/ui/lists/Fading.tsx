import { useSyncExternalStore, type ReactNode } from "react";
import type { StyleProp, ViewStyle } from "react-native";
import Animated from "react-native-reanimated";

import type { Visibility } from "./scrollActions";

interface FadingProps {
  shown: Visibility;
  /** In milliseconds. */
  duration?: number;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** Comes and goes with a `Visibility`. What is gone takes no touch, and the screen reader skips it. */
export function Fading({ shown, duration = 400, style, children }: FadingProps) {
  const isShown = useSyncExternalStore(shown.subscribe, shown.get);
  return (
    <Animated.View
      aria-hidden={!isShown}
      pointerEvents={isShown ? "box-none" : "none"}
      style={[
        style,
        {
          opacity: isShown ? 1 : 0,
          transitionProperty: "opacity",
          transitionDuration: duration,
          animationName: appearing,
          animationDuration: duration,
        },
      ]}
    >
      {children}
    </Animated.View>
  );
}

const appearing = { from: { opacity: 0 } };
