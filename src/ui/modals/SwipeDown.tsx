import type { ReactNode } from "react";
import { useWindowDimensions } from "react-native";
import { Gesture, GestureDetector } from "react-native-gesture-handler";
import Animated, {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from "react-native-reanimated";
import { scheduleOnRN } from "react-native-worklets";

/** Follows a finger that draws it down, and reports when it was drawn far or fast enough to close. */
export function SwipeDown({ onSwipe, children }: { onSwipe: () => void; children: ReactNode }) {
  const { height } = useWindowDimensions();
  const drawn = useSharedValue(0);

  // Starts late enough for a scroll view inside to begin its own scrolling first.
  const pan = Gesture.Pan()
    .activeOffsetY(20)
    .failOffsetX([-30, 30])
    .onUpdate(({ translationY }) => {
      drawn.set(Math.max(0, translationY));
    })
    .onEnd(({ translationY, velocityY }) => {
      if (translationY > height * 0.12 || (translationY > 20 && velocityY > 800)) {
        scheduleOnRN(onSwipe);
      }
    })
    .onFinalize(() => {
      // When the owner closes, this way back and the exit add up to one movement down.
      drawn.set(withTiming(0, { duration: 300, easing: Easing.in(Easing.quad) }));
    });

  const style = useAnimatedStyle(() => ({ transform: [{ translateY: drawn.get() }] }));

  return (
    <GestureDetector gesture={pan} userSelect="auto">
      <Animated.View style={style}>{children}</Animated.View>
    </GestureDetector>
  );
}
