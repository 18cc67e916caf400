/*
 * Draws a ring around a short text and fills it up to a share that comes from a percentage. A full
 * circle in the background colour lies below, and an animated one on top is revealed by moving its
 * dash. `useRise` supplies the moving share, and the rest is geometry from the size and the
 * stroke.
 */
import { Platform } from "react-native";
import Animated, { useAnimatedProps } from "react-native-reanimated";
import Svg, { Circle, Text } from "react-native-svg";

import { palette } from "@/core/palette";
import { getOsFont } from "@/core/styles";

import { useRise } from "./reveal";

/**
 * Made once, outside the component: a new type on each render would make React mount the arc anew.
 */
const Arc = Animated.createAnimatedComponent(Circle);

interface StatsCircleProps {
  /** In points, as its stroke. */
  size: number;
  strokeWidth: number;
  text: string;
  /** What the finished ring leaves open: the best three percent fill 97 of it. */
  progressPercent: number;
  strokeBgColor: string;
  bgColor: string;
  strokeFillColor: string;
}

/** A ring that fills from twelve o'clock on, around a word. */
export function StatsCircle({
  size,
  strokeWidth,
  text,
  progressPercent,
  strokeBgColor,
  bgColor,
  strokeFillColor,
}: StatsCircleProps) {
  const middle = size / 2;
  // A stroke lies half inside and half outside its circle, so the radius gives up half a stroke.
  // With a size of 85 and a stroke of 10 it is 37.5, and the outer edge at 42.5 just touches the
  // box.
  const radius = (size - strokeWidth) / 2;
  const length = 2 * Math.PI * radius;
  // Expects 0 to 100 and does not clamp: 3 becomes 0.97.
  const filled = useRise(1 - progressPercent / 100, 2000);
  // The dash is as long as the circle, and the offset pushes it out of sight. At 0 the offset is
  // the whole length and nothing shows; at 0.97 of a length of about 236, some 7 points stay open.
  const drawn = useAnimatedProps(() => ({ strokeDashoffset: length * (1 - filled.get()) }));
  const ring = { cx: middle, cy: middle, r: radius, strokeWidth };

  // A circle's path starts at three o'clock, hence the quarter turn back. The text is set 8 below
  // the middle, because y gives its baseline and not its centre.
  return (
    <Svg width={size} height={size}>
      <Circle {...ring} fill={bgColor} stroke={strokeBgColor} />
      <Arc
        {...ring}
        animatedProps={drawn}
        fill="none"
        stroke={strokeFillColor}
        strokeLinecap="square"
        strokeDasharray={[length, length]}
        transform={`rotate(-90 ${middle} ${middle})`}
      />
      <Text
        transform={`translate(${middle} ${middle + 8})`}
        textAnchor="middle"
        fontSize={18}
        fontWeight={700}
        fontFamily={Platform.OS === "ios" ? undefined : getOsFont(true)}
        fill={palette.white}
      >
        {text}
      </Text>
    </Svg>
  );
}
