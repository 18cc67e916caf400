/*
 * Draws a ring whose stroke is one dash as long as the circle, and shifts that dash to show the
 * wanted share. An animated progress from 0 to 1 drives the shift.
 */
import { useEffect } from "react";
import Animated, {
  Easing,
  useAnimatedProps,
  useSharedValue,
  withTiming,
} from "react-native-reanimated";
import Svg, { Circle } from "react-native-svg";

import { palette } from "@/core/palette";
import { vw } from "@/core/styles";
import { clamp } from "@/core/utils/numbers";

const Arc = Animated.createAnimatedComponent(Circle);

interface DoughnutProps {
  /** Of the full circle: 0 to 100. */
  percent: number;
  /** In design units, as its stroke. */
  size?: number;
  width?: number;
}

/** A ring gauge that fills itself clockwise from the top, once. */
export function Doughnut({ percent, size = 240, width = 20 }: DoughnutProps) {
  // 130 is treated as 100, and -5 as 0.
  const share = clamp(percent, 0, 100) / 100;
  const middle = size / 2;
  // A stroke lies half on each side of its line: at size 240 and width 20 a radius of 110 reaches
  // just to the edge.
  const radius = (size - width) / 2;
  const length = 2 * Math.PI * radius;

  const progress = useSharedValue(0);
  // `progress` stays the same object, so the animation starts only on mounting.
  useEffect(() => {
    progress.set(withTiming(1, { duration: 1000, easing: Easing.bezier(0.165, 0.84, 0.44, 1) }));
  }, [progress]);
  // An offset of the full length hides the dash. For 25 percent it ends at 0.75 of the length,
  // which leaves a quarter visible.
  const drawn = useAnimatedProps(() => ({
    strokeDashoffset: length * (1 - share * progress.get()),
  }));

  // At 0 the arc is left out, since its round ends could still show as a dot. The rotation is
  // needed because a circle's stroke starts at the right, not at the top.
  return (
    <Svg aria-hidden width={vw(size)} height={vw(size)} viewBox={`0 0 ${size} ${size}`}>
      {share > 0 && (
        <Arc
          animatedProps={drawn}
          cx={middle}
          cy={middle}
          r={radius}
          fill="none"
          stroke={palette.white}
          strokeWidth={width}
          strokeLinecap="round"
          strokeDasharray={[length, length]}
          transform={`rotate(-90 ${middle} ${middle})`}
        />
      )}
    </Svg>
  );
}
