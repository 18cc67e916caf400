/*
 * Lets the stopwatch picture float up and down without end, by a keyframe animation that
 * Reanimated runs from the style. `wave` samples one sine period; it begins and ends at 0, so the
 * repeats join without a jump.
 */
import { View } from "react-native";
import Animated from "react-native-reanimated";

import { classes, vw } from "@/core/styles";

import { Artwork } from "./Artwork";
import { challenge } from "./pictures";

/**
 * Intervals in a period, which makes 21 keyframes 5% apart. With a height of 10, step 5 (25%)
 * gives 10, step 10 gives 0 and step 15 gives -10.
 */
const STEPS = 20;

/** One period of a sine wave, as keyframes. */
const wave = (height: number) =>
  Object.fromEntries(
    Array.from({ length: STEPS + 1 }, (_, step) => [
      `${(step * 100) / STEPS}%`,
      {
        transform: [
          { translateY: Math.round(Math.sin((2 * Math.PI * step) / STEPS) * height * 100) / 100 },
        ],
      },
    ]),
  );

/** The floating stopwatch of the challenge's home. */
export function SecondChallengeAnimCard() {
  // The timing is linear because the keyframes already hold the curve; an easing would apply
  // between each two of them and make the movement stutter.
  return (
    <View style={classes("w-600 h-600 flex-center")}>
      <Animated.View
        style={{
          animationName: wave(vw(20)),
          animationDuration: "2000ms",
          animationTimingFunction: "linear",
          animationIterationCount: "infinite",
        }}
      >
        <Artwork picture={challenge} />
      </Animated.View>
    </View>
  );
}
