/*
 * Draws one line of bold text whose letters act as a clip path over a wide gradient rectangle. A
 * shared value runs from 0 to 1 without end, and the animated props turn it into the rectangle's
 * x, so only the fill moves while the letters stay put. The clip path is hidden from accessibility
 * services as text, so the outer view carries the string as its label.
 */
import { useEffect, useId } from "react";
import { View } from "react-native";
import Animated, {
  cancelAnimation,
  Easing,
  useAnimatedProps,
  useSharedValue,
  withRepeat,
  withTiming,
} from "react-native-reanimated";
import Svg, { ClipPath, Defs, G, LinearGradient, Rect, Stop, Text } from "react-native-svg";

import { classes, getOsFont, vw } from "@/core/styles";

const Band = Animated.createAnimatedComponent(Rect);

const stops = [
  [0, "#0047BB"],
  [0.37, "#5F8EDB"],
  [0.5, "#5BB5E5"],
  [0.75, "#5F8EDB"],
  [1, "#0047BB"],
] as const;

interface GradientTextProps {
  text: string;
  /** Milliseconds of one pass. */
  speed?: number;
  /** In points. */
  height?: number;
  /** In design units. */
  width?: number;
}

/** A bold line with a band of blues moving through its letters. */
export function GradientText({ text, speed = 3000, height = 50, width = 1000 }: GradientTextProps) {
  // Gives the gradient and the clip path ids of their own per mounted text. Characters outside
  // letters, digits and underscore are dropped because the id is placed inside url(#…).
  const id = useId().replace(/\W/g, "");
  const box = vw(width);
  const progress = useSharedValue(0);
  // The rectangle is two boxes wide and slides from -box to 0. At progress 0.5 it starts at -box /
  // 2 and ends at 1.5 * box, so the box stays covered throughout.
  const band = useAnimatedProps(() => ({ x: (progress.get() - 1) * box }));

  useEffect(() => {
    // A new speed restarts the effect midway. Without this reset the repeat would take the current
    // value as its start, for example running from 0.6 to 1 each time.
    progress.set(0);
    progress.set(withRepeat(withTiming(1, { duration: speed, easing: Easing.linear }), -1));
    return () => cancelAnimation(progress);
  }, [progress, speed]);

  return (
    <View
      accessible
      role="img"
      aria-label={text}
      style={[classes("flex-center"), { height: height + 10 }]}
    >
      <Svg width={box} height={height}>
        <Defs>
          <LinearGradient id={`band${id}`} x1="0" y1="0" x2="1" y2="0">
            {stops.map(([offset, color]) => (
              <Stop key={offset} offset={offset} stopColor={color} />
            ))}
          </LinearGradient>
          <ClipPath id={`letters${id}`}>
            <Text
              dx={box / 2}
              dy={height / 2 + vw(11)}
              textAnchor="middle"
              fontFamily={getOsFont(true)}
              fontWeight="bold"
              fontSize={vw(30)}
            >
              {text}
            </Text>
          </ClipPath>
        </Defs>
        <G clipPath={`url(#letters${id})`}>
          <Band width={box * 2} height={height} fill={`url(#band${id})`} animatedProps={band} />
        </G>
      </Svg>
    </View>
  );
}
