/*
 * Draws a ball above a flat bar and rolls it sideways without end. All measures derive from
 * `size`, so the whole scales with that one number.
 */
import { View } from "react-native";
import Animated from "react-native-reanimated";

import { palette } from "@/core/palette";
import { vw } from "@/core/styles";

import { Drawing, type Shape } from "../icons/Drawing";
import { holes, ring } from "../icons/shapes";

/**
 * Drawn in the 60 by 60 grid that is handed to `Drawing` below; change both together.
 */
const ball: Shape[] = [
  { area: ring(30, 30, 30), color: palette.white },
  { area: ring(30, 30, 29) + holes(30, 30, 29) },
];

/**
 * Every second run plays backwards, so the ball rolls back from where it stopped instead of
 * jumping to the start.
 */
const roll = {
  animationDuration: "900ms",
  animationTimingFunction: "ease-in-out",
  animationIterationCount: "infinite",
  animationDirection: "alternate",
} as const;

/** "Please wait": a ball that rolls to and fro. `size` is in points. */
export function Loader({ size = vw(100) }: { size?: number }) {
  const diameter = size * 0.5;
  // The ball's left edge travels this far, which keeps its right edge inside `size`. With 100
  // points, diameter and way are both 50, and the turn is 50 / (π × 50) × 360, rounded to 115
  // degrees.
  const way = size - diameter;
  // As far as a ball of this size turns on its way.
  const turn = `${Math.round((way / (Math.PI * diameter)) * 360)}deg`;

  return (
    <View role="progressbar" aria-label="불러오는 중" style={{ width: size, height: size }}>
      <Animated.View
        style={{
          width: diameter,
          marginTop: size * 0.25,
          animationName: {
            from: { transform: [{ translateX: 0 }, { rotate: "0deg" }] },
            to: { transform: [{ translateX: way }, { rotate: turn }] },
          },
          ...roll,
        }}
      >
        <Drawing
          shapes={ball}
          grid={[60, 60]}
          width={diameter}
          height={diameter}
          color={palette.blue}
        />
      </Animated.View>
      <View
        style={{
          height: size * 0.03,
          marginTop: size * 0.03,
          borderRadius: size,
          backgroundColor: palette["slate150"],
        }}
      />
    </View>
  );
}
